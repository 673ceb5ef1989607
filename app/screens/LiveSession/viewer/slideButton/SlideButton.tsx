import { useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { reachOf, Tap } from '../../../../components/ui/Tap.tsx'
import { AppText } from '../../../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../../../components/ui/theme.ts'
import { grasp } from '../../../../device/input/grasp'
import { SlideArrowIcon } from './SlideArrowIcon.tsx'
import { useSlide } from './useSlide.ts'

const { PRIMARY, SECONDARY, SECONDARY_EXTRA_LIGHT } = materialTheme.COLORS

interface Props {
  title: string
  disabled?: boolean
  onSlideStart: () => void
  onSlideEnd: () => void
  onReachedToEnd: () => void
  /** For whoever cannot slide, or has only touched it: the caller asks before anything is done. */
  onPress: () => void
}

/** Does at once what costs money, and nothing by accident: its thumb has to be pulled along the track. */
export const SlideButton = ({ title, disabled = false, ...slide }: Props) => {
  const [width, setWidth] = useState(0)
  // Large text has it grow.
  const [thumb, setThumb] = useState(leastThumb)
  const travel = Math.max(0, width - 2 * edge - thumb)
  const { offset, handlers } = useSlide({ ...slide, travel })
  const filled = Animated.subtract(offset, travel)
  const opacity = travel > 0 ? offset.interpolate({ inputRange: [0, travel], outputRange: [1, 0] }) : 1
  return (
    <View
      style={[styles.track, disabled && styles.disabled]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <View style={styles.groove}>
        <Animated.View style={[styles.filling, { width: travel + thumb, transform: [{ translateX: filled }] }]} />
      </View>
      <Animated.View
        {...(!disabled && handlers)}
        style={[styles.thumb, { transform: [{ translateX: offset }] }]}
        onLayout={({ nativeEvent }) => setThumb(nativeEvent.layout.width)}
      >
        <View {...grasp}>
          <Tap
            disabled={disabled}
            aria-label={title}
            reach={reachOf(height - 2 * edge)}
            style={styles.content}
            onPress={slide.onPress}
          >
            <Animated.View style={{ opacity }}>
              <AppText bold size={16} color={PRIMARY}>
                {title}
              </AppText>
            </Animated.View>
            <SlideArrowIcon aria-hidden width={25} height={17} />
          </Tap>
        </View>
      </Animated.View>
    </View>
  )
}

const leastThumb = 120
const edge = 4
const height = 44
const styles = StyleSheet.create({
  track: {
    flex: 1,
    minWidth: leastThumb + 2 * edge,
    height,
    borderWidth: 1,
    borderColor: SECONDARY_EXTRA_LIGHT,
    borderRadius: height / 2,
  },
  disabled: { opacity: 0.55 },
  groove: { position: 'absolute', inset: edge - 1, borderRadius: height / 2, overflow: 'hidden' },
  filling: { height: '100%', borderRadius: height / 2, backgroundColor: SECONDARY_EXTRA_LIGHT },
  thumb: { position: 'absolute', top: -1, bottom: -1, left: edge - 1, minWidth: leastThumb, justifyContent: 'center' },
  content: {
    height: height - 2 * edge,
    paddingHorizontal: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: height / 2,
    backgroundColor: SECONDARY,
  },
})
