import { writeMail } from '../../device/links/mail'
import { t } from '../../i18n/t.ts'
import { getWebUrl } from '../../navigation/links.ts'
import { settings } from '../../settings.ts'
import { ActionSheet, type ActionSheetHandle } from '../ui/sheets/ActionSheet.tsx'
import { useWebSheet } from '../ui/web/useWebSheet.tsx'

interface Props {
  ref?: React.Ref<ActionSheetHandle>
  /** The page that somebody reports, as a path of our own site. */
  path: string
  onlyReport?: boolean
}

/** Reports go to the people behind the app, who want to know why: by mail, or through the site's contact page. */
export const ReportActionSheet = ({ ref, path, onlyReport = false }: Props) => {
  const { openPage, webSheet } = useWebSheet()
  const link = getWebUrl(path)
  const option = (label: string, body: string) => ({
    label,
    onPress: async () => {
      const hasMail = await writeMail({ to: settings.supportEmail, subject: `${label}: ${link}`, body })
      if (!hasMail) openPage(getWebUrl('/contact'))
    },
  })
  const report = option(t('screen:user:Report'), t('screen:user:ReportMail', { link }))
  const block = option(t('screen:user:Block'), t('screen:user:BlockMail', { link }))

  return (
    <>
      <ActionSheet ref={ref} aria-label={report.label} options={onlyReport ? [report] : [report, block]} />
      {webSheet}
    </>
  )
}
