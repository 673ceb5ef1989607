import { showAlert } from '../device/alert'
import { share } from '../device/share'
import { t } from '../i18n/t.ts'

/** Opens the system's share sheet, or says that the link was copied where there is none. */
export async function shareLink(link: string, intro?: string) {
  try {
    const isCopied = await share(link, intro)
    if (isCopied) showAlert({ title: t('screen:web:LinkCopied'), message: link, buttons: [{ text: 'OK' }] })
  } catch {
    // Somebody closed the sheet.
  }
}
