import Svg, { Ellipse, Path, Rect, type SvgProps } from 'react-native-svg'
import { greens } from './greens.ts'
import { Leaf } from './Leaf.tsx'

const { deep, mid, soft, pale } = greens

/** Stands for messages. */
export const LeafLetter = (props: SvgProps) => (
  <Svg viewBox="0 0 140 140" {...props}>
    <Ellipse cx={70} cy={121} rx={58} ry={5} fill={pale} />
    <Path fill={deep} d="M18 58L70 32L122 58V112A8 8 0 0 1 114 120H26A8 8 0 0 1 18 112Z" />
    <Rect x={32} y={18} width={76} height={84} rx={5} fill="#fff" stroke={pale} strokeWidth={2} />
    <Leaf at={[70, 66]} length={34} halves={[deep, soft]} />
    <Leaf at={[70, 69]} turn={-55} length={28} halves={[mid, pale]} />
    <Leaf at={[70, 69]} turn={55} length={28} halves={[mid, pale]} />
    <Path fill={soft} d="M18 60L70 98L122 60V112A8 8 0 0 1 114 120H26A8 8 0 0 1 18 112Z" />
    <Path fill={mid} d="M20 117L62 84Q70 78 78 84L120 117Q118 120 114 120H26Q22 120 20 117Z" />
  </Svg>
)
