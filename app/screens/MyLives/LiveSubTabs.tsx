import { View } from 'react-native'
import { liveTabsStyles } from '../../components/live/store/LiveStoreTabs.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { t } from '../../i18n/t.ts'
import { incomingSubTab, pastSubTab, type SubTab } from './subTabs.ts'

interface Props {
  currentSubTab: SubTab
  handleChangeSubTab: (subTab: SubTab) => void
}

export const LiveSubTabs = ({ currentSubTab, handleChangeSubTab }: Props) => (
  <View role="tablist" style={liveTabsStyles.subTabs}>
    {(
      [
        [incomingSubTab, t('screen:live:IncomingSubTab')],
        [pastSubTab, t('screen:live:PastSubTab')],
      ] as const
    ).map(([subTab, title]) => {
      const isSelected = subTab === currentSubTab
      return (
        <Tap
          key={subTab}
          role="tab"
          aria-selected={isSelected}
          style={[liveTabsStyles.subTabHeader, isSelected && liveTabsStyles.subTabSelected]}
          onPress={() => handleChangeSubTab(subTab)}
        >
          <AppText semiBold={isSelected} muted={!isSelected}>
            {title}
          </AppText>
        </Tap>
      )
    })}
  </View>
)
