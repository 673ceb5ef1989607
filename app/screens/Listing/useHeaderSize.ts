import { useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BASE } from '../../components/ui/theme.ts'

/** What stays of the header when the page is scrolled; a phone's own bar may need more. */
const HEADER_MIN_HEIGHT = 92
/** The round buttons of the bar. */
export const buttonSize = 40

/** How the photos share the window with the page. */
export function useHeaderSize() {
  const { width, height: windowHeight } = useWindowDimensions()
  const { top } = useSafeAreaInsets()
  const height = Math.round(0.65 * windowHeight)
  const barTop = Math.max(top, windowHeight / 40)
  const barHeight = Math.max(HEADER_MIN_HEIGHT, barTop + buttonSize + BASE / 2)
  return {
    width,
    height,
    photoHeight: height - 2 * BASE,
    /** The phone's own signs lie over the photos. */
    edge: top,
    barTop,
    barHeight,
    /** How far the page scrolls until only the bar is left. */
    distance: Math.max(1, height - barHeight),
    /** From here on the page is about the text. */
    lowerPart: windowHeight / 3,
  }
}
