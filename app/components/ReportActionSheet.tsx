import type { ActionSheetHandle } from './ActionSheet.tsx'

interface Props {
  ref?: React.Ref<ActionSheetHandle>
  /** The page that somebody reports, as a path of our own site. */
  path: string
  onlyReport?: boolean
}

export const ReportActionSheet = (_: Props) => null
