import { useRef, useState } from 'react'
import {
  Animated,
  type GestureResponderEvent,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { sliderKeys } from '../../device/input/sliderKeys'
import { priceInWords, type PriceRange, priceScale } from '../../domain/discovery/priceRanges.ts'
import { t } from '../../i18n/t.ts'
import { useGlide } from './useGlide.ts'

interface Props {
  value: PriceRange
  /** The prices at the ends of the track. */
  bounds: PriceRange
  unit: string
  onChange: (value: PriceRange) => void
  /** While a finger moves a thumb, nothing else may move. */
  onHold: (isHeld: boolean) => void
}

/** A track with a thumb for the lowest and one for the highest price. */
export const PriceSlider = ({ value: [low, high], bounds, unit, onChange, onHold }: Props) => {
  const length = 0.75 * useWindowDimensions().width
  // The bounds follow the thumbs, the track only once they are let go: prices would run away under the finger.
  const [held, setHeld] = useState<PriceRange>()
  const { placeOf, priceAt } = priceScale(held ?? bounds)
  const start = length * placeOf(low)
  const end = length * placeOf(high)
  const left = useGlide(start, !held)
  const right = useGlide(end, !held)
  const grip = useRef(0)

  const moveLow = (place: number) => onChange([priceAt(Math.max(0, Math.min(place, end - apart)) / length), high])
  const moveHigh = (place: number) =>
    onChange([low, priceAt(Math.min(length, Math.max(place, start + apart)) / length)])
  const release = () => {
    setHeld(undefined)
    onHold(false)
  }

  const thumb = (name: string, price: number, place: number, at: Animated.Value, move: (place: number) => void) => (
    <Animated.View
      accessible
      aria-label={name}
      aria-valuemin={bounds[0]}
      aria-valuemax={bounds[1]}
      aria-valuenow={price}
      aria-valuetext={priceInWords(price, unit)}
      style={[styles.thumb, still, { left: at }]}
      {...sliderKeys(by => {
        setHeld(held ?? bounds)
        move(place + by * length)
      })}
      onBlur={() => setHeld(undefined)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent }: GestureResponderEvent) => {
        grip.current = nativeEvent.pageX - place
        setHeld(bounds)
        onHold(true)
        // Keeps the phone's own scrolling from taking over.
        return true
      }}
      onResponderMove={({ nativeEvent }: GestureResponderEvent) => move(nativeEvent.pageX - grip.current)}
      onResponderRelease={release}
      onResponderTerminate={release}
    >
      <View style={styles.knob} />
    </Animated.View>
  )

  return (
    <View style={[styles.slider, { width: length }]}>
      <View style={styles.track} />
      <Animated.View style={[styles.track, styles.chosen, { left, width: Animated.subtract(right, left) }]} />
      {thumb(t('screen:listing:SearchSortLowestPrice'), low, start, left, moveLow)}
      {thumb(t('screen:listing:SearchSortHighestPrice'), high, end, right, moveHigh)}
    </View>
  )
}

const { COLORS } = materialTheme
/** The least distance between the thumbs, so that a finger finds each. */
const apart = 40
const reach = 44
const knob = 28

/** Browsers would scroll instead; phones know no such style. */
const still = { touchAction: 'none', cursor: 'grab' } as unknown as ViewStyle

const styles = StyleSheet.create({
  slider: { height: reach, marginVertical: BASE / 2, alignSelf: 'center', justifyContent: 'center' },
  track: { position: 'absolute', width: '100%', height: 4, borderRadius: 2, backgroundColor: COLORS.DEFAULT },
  chosen: { backgroundColor: COLORS.PRIMARY },
  thumb: {
    position: 'absolute',
    width: reach,
    height: reach,
    marginLeft: -reach / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: reach / 2,
  },
  knob: {
    width: knob,
    height: knob,
    borderWidth: 2,
    borderColor: COLORS.PRIMARY,
    borderRadius: knob / 2,
    backgroundColor: COLORS.WHITE,
    boxShadow: `0px 1px 4px ${COLORS.SHADOW}`,
  },
})
