/*
 * Draws one layer per point, each as large as the view, with the town as its ground and the pin at
 * its centre. A layer is shifted by its point's distance from `middle`, the only state. `moveTo`
 * merely sets that state; the new transforms follow from it, and the CSS transition makes them
 * glide.
 */
import { useImperativeHandle, useState } from 'react'
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { G, Path, Rect } from 'react-native-svg'
import { type MapProps, moveMs, span } from './mapProps.ts'

/** The browser has no map: a drawn town stands in, around each point. */
export const Map = ({ ref, 'aria-label': label, points, onPressPoint, pin }: MapProps) => {
  const [middle, setMiddle] = useState(points[0]!)
  useImperativeHandle(ref, () => ({ moveTo: setMiddle }), [])

  return (
    <View style={styles.world}>
      {points.map(({ name, latitude, longitude }, place) => {
        // A share of the view's width: a point 0.00605 degrees east of the middle gives 0.00605 /
        // 0.0121 = 0.5, so its layer moves by 50% and the pin stands on the right edge.
        const right = (longitude - middle.longitude) / span.longitudeDelta
        // Latitude grows upwards but the screen's y grows downwards, hence the reversed
        // subtraction.
        const down = (middle.latitude - latitude) / span.latitudeDelta
        const at = { transform: `translate(${100 * right}%, ${100 * down}%)` }
        return (
          <View key={`${latitude},${longitude}`} style={[styles.town, gliding, at]}>
            <View role="img" aria-label={`${label} ${latitude}, ${longitude}`} style={styles.town}>
              <Town />
            </View>
            <Pressable
              role={onPressPoint && 'button'}
              aria-label={name}
              disabled={!onPressPoint}
              style={[styles.point, onTip]}
              onPress={() => onPressPoint?.(place)}
            >
              {pin}
            </Pressable>
          </View>
        )
      })}
    </View>
  )
}

const Town = () => (
  <Svg width="100%" height="100%" viewBox="-500 -500 1000 1000" preserveAspectRatio="xMidYMid slice">
    <G transform="rotate(-12)">
      <Rect x={90} y={-290} width={200} height={250} rx={12} fill="#d3e5c6" />
      <Rect x={-290} y={60} width={160} height={110} rx={12} fill="#d3e5c6" />
      <Path d="M-900 380Q-500 250 -120 330T420 300T900 420" fill="none" stroke="#c5dcea" strokeWidth={60} />
      <Path d={streets} fill="none" stroke="#fff" strokeWidth={14} />
      <Path d="M-900 -310H900M-110 -900V900" fill="none" stroke="#fff" strokeWidth={30} />
    </G>
  </Svg>
)

const ways = [-710, -510, -310, 70, 310, 510, 710]
/**
 * Each number gives a vertical street at that x and a horizontal one 100 higher up: 70 draws x =
 * 70 and y = -30. They reach 900 from the centre, beyond the corners of the view box at about 707,
 * so the rotation brings no street's end into sight.
 */
const streets = ways.map(way => `M${way} -900V900M-900 ${way - 100}H900`).join('') + 'M-900 40H900'

const gliding = { transition: `transform ${moveMs}ms` } as ViewStyle
/**
 * `left` and `top` put the pin's upper left corner on the centre; this moves it back by half its
 * width and its whole height.
 */
const onTip = { transform: 'translate(-50%, -100%)' } as ViewStyle
const styles = StyleSheet.create({
  // What is only hidden, a focus further off would scroll to.
  world: { flex: 1, overflow: 'clip' as 'hidden', backgroundColor: '#eef1ea' },
  town: { position: 'absolute', inset: 0 },
  point: { position: 'absolute', left: '50%', top: '50%' },
})
