import Svg, { Circle, Rect, type SvgProps } from 'react-native-svg'
import { materialTheme } from '../theme.ts'

/** Stands for everything live. */
export const LiveSellIcon = ({ color = materialTheme.COLORS.TRUE_BLACK, ...rest }: SvgProps) => (
  <Svg width={32} height={35} viewBox="0 0 32 35" fill="none" {...rest}>
    <Rect x={3.7} y={5.2} width={24.6} height={24.6} rx={6.6} stroke={color} strokeWidth={2.386} />
    <Circle cx={16} cy={17.5} r={5.181} fill={color} stroke={color} strokeWidth={2.137} />
  </Svg>
)
