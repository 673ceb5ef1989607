import Svg, { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg'
import { greens } from './greens.ts'
import { Leaf } from './Leaf.tsx'

const { deep, mid, soft } = greens
const amber = '#dc5f43'

/** Somebody beside a large exclamation mark: their plants cannot be sold for now. */
export const AnxiousSeller = (props: SvgProps) => (
  <Svg viewBox="0 0 320 215" {...props}>
    <Path d="M20 200H300" stroke={deep} strokeWidth={3} strokeLinecap="round" />
    <Path d="M196 24H240L230 138H206Z" fill={amber} strokeLinejoin="round" stroke={amber} strokeWidth={8} />
    <Circle cx={218} cy={174} r={18} fill={amber} />
    <G>
      <Path d="M84 200V150M112 200V150" stroke={deep} strokeWidth={13} strokeLinecap="round" />
      <Path d="M70 154C70 112 76 92 98 92S126 112 126 154Z" fill={mid} />
      <Path d="M122 112C140 118 150 106 152 88" fill="none" stroke={mid} strokeWidth={12} strokeLinecap="round" />
      <Path d="M75 112C62 124 60 136 66 148" fill="none" stroke={mid} strokeWidth={12} strokeLinecap="round" />
      <Rect x={91} y={78} width={14} height={18} fill="#e8c9a8" />
      <Circle cx={98} cy={64} r={20} fill="#f3dcc2" />
      <Path d="M92 74Q98 70 104 74" fill="none" stroke={deep} strokeWidth={2} strokeLinecap="round" />
      <Leaf at={[98, 54]} turn={-60} length={30} halves={[deep, mid]} />
      <Leaf at={[98, 54]} turn={60} length={30} halves={[mid, deep]} />
      <Leaf at={[98, 54]} length={30} halves={[soft, mid]} />
    </G>
    <Path d="M30 200L34 176H58L62 200Z" fill={amber} />
    <Leaf at={[46, 176]} turn={-35} length={34} halves={[mid, soft]} />
    <Leaf at={[46, 176]} turn={35} length={34} halves={[soft, mid]} />
  </Svg>
)
