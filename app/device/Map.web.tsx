import { StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { G, Path, Rect } from 'react-native-svg'
import type { MapProps } from './Map.tsx'

/** The browser has no map: a drawn town stands in, around the point. */
export const Map = ({ 'aria-label': label, point, pin }: MapProps) => (
  <View role="img" aria-label={`${label} ${point.latitude}, ${point.longitude}`} style={styles.town}>
    <Svg width="100%" height="100%" viewBox="-500 -500 1000 1000" preserveAspectRatio="xMidYMid slice">
      <G transform="rotate(-12)">
        <Rect x={90} y={-290} width={200} height={250} rx={12} fill="#d3e5c6" />
        <Rect x={-290} y={60} width={160} height={110} rx={12} fill="#d3e5c6" />
        <Path d="M-900 380Q-500 250 -120 330T420 300T900 420" fill="none" stroke="#c5dcea" strokeWidth={60} />
        <Path d={streets} fill="none" stroke="#fff" strokeWidth={14} />
        <Path d="M-900 -310H900M-110 -900V900" fill="none" stroke="#fff" strokeWidth={30} />
      </G>
    </Svg>
    <View style={[styles.point, onTip]}>{pin}</View>
  </View>
)

const ways = [-710, -510, -310, 70, 310, 510, 710]
const streets = ways.map(way => `M${way} -900V900M-900 ${way - 100}H900`).join('') + 'M-900 40H900'

const onTip = { transform: 'translate(-50%, -100%)' } as ViewStyle
const styles = StyleSheet.create({
  town: { flex: 1, overflow: 'hidden', backgroundColor: '#eef1ea' },
  point: { position: 'absolute', left: '50%', top: '50%' },
})
