import Svg, { Circle, G, Path, Rect, type SvgProps, Text } from 'react-native-svg'
import { greens } from './greens.ts'
import { Leaf } from './Leaf.tsx'
import { fontBold, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme
const { deep, mid, soft, pale } = greens
const clay = { light: '#dc8f6b', dark: '#b96d4c' }

interface HeartProps {
  at: readonly [x: number, y: number]
  size: number
  color: string
}

const Heart = ({ at: [x, y], size, color }: HeartProps) => (
  <Path
    fill={color}
    transform={`translate(${x} ${y}) scale(${size / 20})`}
    d="M0 17C-13 8 -11 -3 -5 -3C-2 -3 0 -1 0 1C0 -1 2 -3 5 -3C11 -3 13 8 0 17Z"
  />
)

/** What somebody says while they watch. */
const Comment = ({ y, width }: { y: number; width: number }) => (
  <G>
    <Rect x={82 - width} y={y} width={width} height={22} rx={11} fill={pale} opacity={0.16} />
    <Circle cx={93 - width} cy={y + 11} r={6} fill={soft} />
    <Rect x={104 - width} y={y + 9} width={width - 31} height={4} rx={2} fill={pale} opacity={0.8} />
  </G>
)

/** Stands for having shows of one's own: a plant that many watch and bid for. For dark grounds. */
export const EarlyAccessPicture = (props: SvgProps) => (
  <Svg viewBox="0 0 270 202" {...props}>
    <Circle cx={135} cy={101} r={100} fill={deep} opacity={0.22} />
    <Circle cx={135} cy={101} r={78} fill={deep} opacity={0.3} />
    <Comment y={62} width={66} />
    <Comment y={92} width={52} />
    <Rect x={90} y={14} width={90} height={174} rx={16} fill="#14261a" stroke={pale} strokeWidth={3} />
    <Rect x={124} y={20} width={22} height={4} rx={2} fill={pale} opacity={0.5} />
    <Path
      d="M135 142V84M135 138C130 118 118 108 106 104M135 138C140 120 152 110 165 107"
      fill="none"
      stroke={mid}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
    <Leaf at={[134, 100]} turn={-33} length={50} halves={[mid, soft]} />
    <Leaf at={[136, 100]} turn={33} length={50} halves={[soft, mid]} />
    <Leaf at={[135, 96]} length={54} halves={[deep, soft]} />
    <Leaf at={[129, 124]} turn={-66} length={56} halves={[soft, mid]} />
    <Leaf at={[141, 124]} turn={66} length={56} halves={[mid, pale]} />
    <Path fill={clay.light} d="M114 144H156L151 170A7 7 0 0 1 144 176H126A7 7 0 0 1 119 170Z" />
    <Path fill={clay.dark} d="M135 144H156L151 170A7 7 0 0 1 144 176H135Z" />
    <Rect x={110} y={136} width={50} height={11} rx={3.5} fill={clay.dark} />
    <Rect x={98} y={30} width={34} height={15} rx={4} fill={COLORS.ERROR} />
    <Text x={115} y={41} textAnchor="middle" fontFamily={fontBold} fontSize={9} fill={COLORS.WHITE}>
      LIVE
    </Text>
    <Heart at={[206, 74]} size={20} color={COLORS.ORANGE} />
    <Heart at={[226, 48]} size={14} color="#f0b7a6" />
    <Heart at={[204, 30]} size={10} color={COLORS.ORANGE} />
    <Rect x={192} y={112} width={56} height={26} rx={13} fill={COLORS.SECONDARY} />
    <Text x={220} y={130} textAnchor="middle" fontFamily={fontBold} fontSize={14} fill={COLORS.PRIMARY}>
      $85
    </Text>
  </Svg>
)
