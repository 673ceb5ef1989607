import Svg, { Circle, Ellipse, Path, Rect, type SvgProps } from 'react-native-svg'
import { greens } from './greens.ts'
import { Leaf } from './Leaf.tsx'

const { deep, mid, soft, pale } = greens
const clay = '#dc5f43'

/** A phone on its stand, switched off, and a watering can beside the plants: nobody is on air. */
export const RestingStage = (props: SvgProps) => (
  <Svg viewBox="0 0 300 260" {...props}>
    <Circle cx={150} cy={122} r={112} fill={pale} opacity={0.6} />
    <Ellipse cx={150} cy={232} rx={128} ry={9} fill={pale} />
    <Path d="M150 178V214M150 206L120 232M150 206L180 232" stroke={deep} strokeWidth={6} strokeLinecap="round" />
    <Rect x={110} y={38} width={80} height={142} rx={14} fill={deep} />
    <Rect x={117} y={48} width={66} height={122} rx={7} fill="#20361f" />
    <Path d="M164 110A20 20 0 1 1 144 88A16 16 0 0 0 164 110Z" fill="#ffd836" />
    <Path
      d="M160 74H170L160 86H170M148 64H155L148 72H155"
      fill="none"
      stroke={soft}
      strokeWidth={2.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Leaf at={[66, 196]} length={64} halves={[deep, soft]} />
    <Leaf at={[64, 198]} turn={-42} length={52} halves={[mid, pale]} />
    <Leaf at={[68, 198]} turn={42} length={52} halves={[deep, soft]} />
    <Path d="M44 196H88L83 226A6 6 0 0 1 77 231H55A6 6 0 0 1 49 226Z" fill={clay} />
    <Rect x={40} y={190} width={52} height={11} rx={3} fill="#c4492f" />
    <Path d="M214 186H256V224A7 7 0 0 1 249 231H221A7 7 0 0 1 214 224Z" fill={mid} />
    <Path d="M256 196C276 194 276 222 256 220" fill="none" stroke={mid} strokeWidth={6} />
    <Path
      d="M216 216L196 190L188 192"
      fill="none"
      stroke={mid}
      strokeWidth={7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path d="M220 186C222 168 248 168 250 186" fill="none" stroke={deep} strokeWidth={5} />
    <Path d="M214 200H256" stroke={deep} strokeWidth={2} opacity={0.4} />
  </Svg>
)
