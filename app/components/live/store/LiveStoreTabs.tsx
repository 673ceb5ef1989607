import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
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
      <View role="tablist" style={liveTabsStyles.tabs}>
        {all.slice(0, withHostStore ? 3 : 2).map(([tab, title]) => {
          const isSelected = tab === currentTab
          return (
            <Tap
              key={tab}
              role="tab"
              aria-selected={isSelected}
              style={[liveTabsStyles.tabHeader, isSelected && liveTabsStyles.tabSelected]}
              onPress={() => handleChangeTab(tab)}
            >
              <AppText bold={isSelected} muted={!isSelected}>
                {title}
              </AppText>
            </Tap>
          )
        })}
      </View>
      <View role="tablist" style={liveTabsStyles.subTabs}>
        {kinds.map(([kind, title]) => {
          const isSelected = kind === currentSubTab
          return (
            <Tap
              key={kind}
              role="tab"
              aria-selected={isSelected}
              style={[liveTabsStyles.subTabHeader, isSelected && liveTabsStyles.subTabSelected]}
              onPress={() => handleChangeSubTab(kind)}
            >
              <AppText semiBold={isSelected}>{title}</AppText>
            </Tap>
          )
        })}
      </View>
    </View>
  )
}

export const liveTabsStyles = StyleSheet.create({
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
  subTabs: { flexDirection: 'row', gap: BASE / 2, padding: BASE / 2 },
  subTabHeader: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: COLORS.GREY_LIGHT,
  },
  subTabSelected: { backgroundColor: COLORS.SECONDARY },
})
