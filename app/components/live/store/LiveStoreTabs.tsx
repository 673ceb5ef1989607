import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { SubTabs } from '../SubTabs.tsx'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { allListingsTab, auctionsSubTab, salesSubTab, soldTab, type StoreTabs, storeTab } from './storeTabs.ts'

const { COLORS } = materialTheme

interface Props extends StoreTabs {
  withHostStore?: boolean
}

export const LiveStoreTabs = ({ withHostStore = false, ...tabs }: Props) => {
  const { currentTab, currentSubTab, handleChangeTab, handleChangeSubTab } = tabs
  const all = [
    [allListingsTab, t('screen:live:AllListingsTab')],
    [soldTab, t('screen:live:SoldListingsTab')],
    [storeTab, t('screen:live:StoreTab')],
  ] as const
  const kinds = [
    [salesSubTab, t('screen:live:SalesSubTab')],
    [auctionsSubTab, t('screen:live:AuctionsSubTab')],
  ] as const
  return (
    <View>
      <View role="tablist" style={styles.tabs}>
        {all.slice(0, withHostStore ? 3 : 2).map(([tab, title]) => {
          const isSelected = tab === currentTab
          return (
            <Tap
              key={tab}
              role="tab"
              aria-selected={isSelected}
              style={[styles.tabHeader, isSelected && styles.tabSelected]}
              onPress={() => handleChangeTab(tab)}
            >
              <AppText bold={isSelected} muted={!isSelected}>
                {title}
              </AppText>
            </Tap>
          )
        })}
      </View>
      <SubTabs tabs={kinds} current={currentSubTab} choose={handleChangeSubTab} />
    </View>
  )
}

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    borderBottomWidth: 1,
    borderBottomColor: COLORS.BORDER_COLOR,
  },
  tabHeader: {
    minHeight: 44,
    paddingHorizontal: BASE / 2,
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderBottomColor: COLORS.WHITE,
  },
  tabSelected: { borderBottomColor: COLORS.SECONDARY },
})
