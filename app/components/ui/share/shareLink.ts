import { showAlert } from '../../../device/alert'
import { share, shareText } from '../../../device/links/share'
import { t } from '../../../i18n/t.ts'

/** Says that something was copied where there is no share sheet, and that it could not be shared at all. */
async function tell(isCopied: Promise<boolean>, title: string, shared: string) {
  const say = (title: string, message?: string) => showAlert({ title, message, buttons: [{ text: 'OK' }] })
  try {
    if (await isCopied) say(title, shared)
  } catch (error) {
    // Somebody closed the sheet.
    if ((error as Error).name !== 'AbortError') say(t('screen:form:Error'))
  }
}

/** Opens the system's share sheet. */
export const shareLink = (link: string, intro?: string) => tell(share(link, intro), t('screen:web:LinkCopied'), link)
export const shareLinks = (text: string) => tell(shareText(text), t('screen:web:LinksCopied'), text)
