import { LinearGradient } from 'expo-linear-gradient'
import { Animated, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { SearchBar } from '../../components/discovery/SearchBar.tsx'
import { Above } from '../../components/ui/Above.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  /** How far the page is scrolled. */
  scrolled: Animated.Value
  /** How far down the slides reach. */
  slidesEnd: number
}

/** Stays over the page while it scrolls; past the slides it has a ground of its own. */
export const HomeSearchBar = ({ scrolled, slidesEnd }: Props) => {
  const { top } = useSafeAreaInsets()
  const height = top + barHeight
  const opacity = scrolled.interpolate({
    inputRange: [slidesEnd - height - 1, slidesEnd - height],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  })
  return (
    <Above style={{ paddingTop: top + BASE }}>
      {/* The phone's own dark signs want a light ground, whatever lies beneath. */}
      {top > 0 && <LinearGradient colors={haze} style={[styles.haze, { height: top + 5 * BASE }]} />}
      <Animated.View style={[styles.ground, { height, opacity }]} />
      <SearchBar height={fieldHeight} />
    </Above>
  )
}

const fieldHeight = 48
/** The field with room around it, below the phone's own bar. */
export const barHeight = BASE + fieldHeight + BASE / 2

const haze = [COLORS.LIGHT_VEIL, COLORS.FADED_WHITE] as const

const styles = StyleSheet.create({
  haze: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.BORDER_COLOR,
    backgroundColor: COLORS.WHITE,
    pointerEvents: 'none',
  },
})
