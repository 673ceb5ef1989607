import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { SearchBar } from '../../components/search/SearchBar.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'

/** Stays over the page while it scrolls. */
export const HomeSearchBar = () => {
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.bar, { paddingTop: top + BASE }]}>
      {/* The phone's own dark signs want a light ground, whatever lies beneath. */}
      {top > 0 && <LinearGradient colors={haze} style={[styles.haze, { height: top + 5 * BASE }]} />}
      <SearchBar height={48} />
    </View>
  )
}

const haze = [materialTheme.COLORS.LIGHT_VEIL, materialTheme.COLORS.FADED_WHITE] as const

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  haze: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
})
