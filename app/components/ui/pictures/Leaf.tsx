import { G, Path } from 'react-native-svg'
import type { greens } from './greens.ts'

type Green = (typeof greens)[keyof typeof greens]

interface Props {
  /** Where it grows from. */
  at: readonly [x: number, y: number]
  /** Degrees from upright. */
  turn?: number
  length: number
  halves: readonly [left: Green, right: Green]
}

/** A leaf of two greens, as in the logo. */
export const Leaf = ({ at: [x, y], turn = 0, length, halves: [left, right] }: Props) => (
  <G transform={`translate(${x} ${y}) rotate(${turn}) scale(${length / 40})`}>
    <Path fill={left} d="M0 0C-16 -9 -16 -28 0 -40Z" />
    <Path fill={right} d="M0 0C16 -9 16 -28 0 -40Z" />
  </G>
)
