import { StyleSheet, View } from 'react-native'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props<Tab extends string> {
  tabs: readonly (readonly [Tab, string])[]
  current: Tab
  choose: (tab: Tab) => void
}

/** A few kinds of one thing, side by side. */
export const SubTabs = <Tab extends string>({ tabs, current, choose }: Props<Tab>) => (
  <View role="tablist" style={styles.tabs}>
    {tabs.map(([tab, title]) => {
      const isSelected = tab === current
      return (
        <Tap
          key={tab}
          role="tab"
          aria-selected={isSelected}
          style={[styles.tab, isSelected && styles.selected]}
          onPress={() => choose(tab)}
        >
          <AppText semiBold={isSelected} muted={!isSelected}>
            {title}
          </AppText>
        </Tap>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: BASE / 2, padding: BASE / 2 },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: COLORS.GREY_LIGHT,
  },
  selected: { backgroundColor: COLORS.SECONDARY },
})
