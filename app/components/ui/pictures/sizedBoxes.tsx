import Svg, { G, Path, type SvgProps } from 'react-native-svg'
import { materialTheme } from '../theme.ts'

const { SECONDARY, TRUE_BLACK, WHITE } = materialTheme.COLORS
const edge = { stroke: TRUE_BLACK, strokeWidth: 0.5, strokeLinejoin: 'round' } as const

/** A parcel with tape and label, 20 by 20. */
const box = (
  <>
    <Path {...edge} fill="#D38D5F" d="M.6 5 10 .6 19.4 5V15L10 19.4.6 15ZM.6 5 10 9.4 19.4 5M10 9.4V19.4" />
    <Path {...edge} fill="#DEAA87" d="M6.3 2.3 15.7 6.7 13.7 7.7 4.3 3.3ZM13.7 15.2 15.7 14.3V16.7L13.7 17.7Z" />
    <Path {...edge} strokeWidth={0.3} fill={WHITE} d="M2.4 6.9 8.8 9.9V15L2.4 12Z" />
    <Path
      {...edge}
      strokeWidth={0.3}
      d="M3.2 8V10.2M4 8.4V10.6M4.7 8.7V10.9M5.6 9.1V11.3M6.3 9.5V11.7M7.2 9.9V12.1M8 10.3V12.5"
    />
  </>
)

interface Drawing {
  readonly width: number
  readonly height: number
  /** Where the parcel stands. */
  readonly at: readonly [x: number, y: number]
  /** The strokes of its letters. */
  readonly letters: string
}

const drawingOf = ({ width, height, at, letters }: Drawing) => {
  const strokes = { d: letters, strokeLinejoin: 'round', strokeLinecap: 'round' } as const
  const Box = (props: SvgProps) => (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} fill="none" {...props}>
      <G transform={`translate(${at.join(' ')})`}>{box}</G>
      <Path {...strokes} stroke={TRUE_BLACK} strokeWidth={5} />
      <Path {...strokes} stroke={SECONDARY} strokeWidth={2.6} />
    </Svg>
  )
  return Box
}

const S = 'M13 11.2C12 9.2 6.4 8.8 6.2 11.8 6 15 13.4 13.6 13.4 17.6 13.4 21.6 7 21.4 5.8 18.8'
export const SmallBoxIcon = drawingOf({ width: 30, height: 25, at: [8.3, 2.3], letters: S })
export const MediumBoxIcon = drawingOf({ width: 29, height: 24, at: [7, 2], letters: 'M3 19V9L8.5 15 14 9V19' })
export const LargeBoxIcon = drawingOf({ width: 26, height: 24, at: [5, 2], letters: 'M3 8V19H10.5' })
export const XLargeBoxIcon = drawingOf({
  width: 30,
  height: 24,
  at: [7, 1],
  letters: 'M3 9 10 18M10 9 3 18M15.5 9V18H21',
})
