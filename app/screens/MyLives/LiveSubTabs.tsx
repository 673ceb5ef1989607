import { SubTabs } from '../../components/live/SubTabs.tsx'
import { t } from '../../i18n/t.ts'
import { incomingSubTab, pastSubTab, type SubTab } from './subTabs.ts'

interface Props {
  currentSubTab: SubTab
  handleChangeSubTab: (subTab: SubTab) => void
}

const tabs = [
  [incomingSubTab, t('screen:live:IncomingSubTab')],
  [pastSubTab, t('screen:live:PastSubTab')],
] as const

export const LiveSubTabs = ({ currentSubTab, handleChangeSubTab }: Props) => (
  <SubTabs tabs={tabs} current={currentSubTab} choose={handleChangeSubTab} />
)
