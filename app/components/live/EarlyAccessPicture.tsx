import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg'
import { greens } from '../ui/pictures/greens.ts'
import { Leaf } from '../ui/pictures/Leaf.tsx'
import { materialTheme } from '../ui/theme.ts'

const { deep, mid, soft, pale } = greens
const { ERROR, TIP, WHITE } = materialTheme.COLORS

/** Stands for having shows of one's own: a plant that a phone films. For dark grounds. */
export const EarlyAccessPicture = (props: SvgProps) => (
  <Svg viewBox="0 0 270 202" {...props}>
    <Circle cx={135} cy={101} r={92} fill={deep} opacity={0.45} />
    <Rect x={85} y={8} width={100} height={186} rx={16} fill={pale} />
    <Rect x={92} y={16} width={86} height={170} rx={10} fill={WHITE} />
    <Path d="M92 132H178V176A10 10 0 0 1 168 186H102A10 10 0 0 1 92 176Z" fill={soft} opacity={0.5} />
    <Path d="M135 136V84" stroke={deep} strokeWidth={3} strokeLinecap="round" />
    <Leaf at={[135, 92]} length={46} halves={[deep, soft]} />
    <Leaf at={[134, 112]} turn={-56} length={42} halves={[mid, pale]} />
    <Leaf at={[136, 112]} turn={56} length={42} halves={[deep, soft]} />
    <Leaf at={[134, 100]} turn={-30} length={36} halves={[deep, mid]} />
    <Leaf at={[136, 100]} turn={30} length={36} halves={[mid, soft]} />
    <Path d="M113 136H157L152 162A6 6 0 0 1 146 167H124A6 6 0 0 1 118 162Z" fill={mid} />
    <Rect x={109} y={129} width={52} height={11} rx={3} fill={deep} />
    <Rect x={100} y={24} width={30} height={13} rx={4} fill={ERROR} />
    <Circle cx={108} cy={30.5} r={2.5} fill={WHITE} />
    <Path d="M114 30.5H124" stroke={WHITE} strokeWidth={3} strokeLinecap="round" />
    <Heart at={[206, 128]} size={1} fill={soft} />
    <Heart at={[226, 92]} size={0.7} fill={pale} />
    <Heart at={[204, 62]} size={0.5} fill={mid} />
    <Path d="M48 58L52 70L64 74L52 78L48 90L44 78L32 74L44 70Z" fill={TIP} />
    <Path d="M64 122L66 129L73 131L66 133L64 140L62 133L55 131L62 129Z" fill={pale} />
  </Svg>
)

const Heart = ({ at: [x, y], size, fill }: { at: readonly [number, number]; size: number; fill: string }) => (
  <Path
    transform={`translate(${x} ${y}) scale(${size})`}
    d="M0 18C-14 8 -15 1 -12 -4C-9 -8 -3 -8 0 -2C3 -8 9 -8 12 -4C15 1 14 8 0 18Z"
    fill={fill}
  />
)
