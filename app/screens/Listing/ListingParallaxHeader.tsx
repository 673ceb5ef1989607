import { useIsFocused } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { Animated, StatusBar, StyleSheet, View } from 'react-native'
import { materialTheme } from '../../components/ui/theme.ts'
import { useNativeDriver } from '../../device/platform'
import { ListingBar } from './ListingBar.tsx'
import { ListingPhotoCarousel } from './ListingPhotoCarousel.tsx'
import { useHeaderSize } from './useHeaderSize.ts'
import { ViewCount } from './ViewCount.tsx'

const { COLORS } = materialTheme

interface Props {
  listingId: string
  /** Stays below the page. */
  footer: React.ReactNode
  /** The page below the photos. */
  children: React.ReactNode
}

/** On phones the value moves beside the script, which hears of it later. */
const following = (y: Animated.Value, tell: (y: number) => void) =>
  Animated.event<{ contentOffset: { y: number } }>([{ nativeEvent: { contentOffset: { y } } }], {
    useNativeDriver,
    listener: ({ nativeEvent }) => tell(nativeEvent.contentOffset.y),
  })

/**
 * The photos scroll away with the page, only slower, and fade below the bar. They lie within what scrolls, so that a
 * finger on a photo moves the page as well.
 */
export const ListingParallaxHeader = ({ listingId, footer, children }: Props) => {
  const { height, distance, lowerPart, edge } = useHeaderSize()
  const [y] = useState(() => new Animated.Value(0))
  const [isLow, setIsLow] = useState(false)
  const isFocused = useIsFocused()
  const follow = useMemo(() => following(y, now => setIsLow(now >= lowerPart)), [lowerPart, y])
  const { photos, slide, ground } = useMemo(() => {
    const between = (inputRange: number[], outputRange: number[]) =>
      y.interpolate({ inputRange, outputRange, extrapolate: 'clamp' })
    return {
      photos: between([distance / 2, distance], [1, 0]),
      // Text comes below the bar when no photo is left to be cut by its edge.
      ground: between([distance - 1, distance], [0, 1]),
      slide: between([0, distance], [0, 100]),
    }
  }, [distance, y])

  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar barStyle={isLow ? 'dark-content' : 'light-content'} />}
      <ListingBar listingId={listingId} ground={ground} />
      {footer}
      <Animated.ScrollView
        // At the top, a pull would tear the photos off the edge.
        bounces={isLow}
        onScroll={follow}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={styles.page}
      >
        <View style={[styles.header, { height }]}>
          <Animated.View style={{ opacity: photos, transform: [{ translateY: slide }] }}>
            <ListingPhotoCarousel listingId={listingId} />
            <View style={[styles.shade, { height: edge }]} />
            <ViewCount listingId={listingId} />
          </Animated.View>
        </View>
        {children}
      </Animated.ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  // Whoever cannot see the page comes to both bars before it.
  screen: { flex: 1, flexDirection: 'column-reverse', backgroundColor: COLORS.WHITE },
  page: { flex: 1 },
  header: { overflow: 'hidden' },
  /** Behind the phone's own white signs. */
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: COLORS.SHADOW,
    pointerEvents: 'none',
  },
})
