import Svg, { Path } from 'react-native-svg'
import { materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

/** One leaf as a sign beside words. */
export const LeafMark = ({ size, color = COLORS.PRIMARY }: { size: number; color?: string }) => (
  <Svg width={size} height={size} viewBox="0 0 15 15">
    <Path d="M2.4 12.6C0.4 5.6 5 1.4 13.8 1.2C14.2 9.8 9.6 14.6 2.4 12.6Z" fill={color} />
    <Path d="M0.8 14.2L8.8 6.2" stroke={COLORS.WHITE} strokeWidth={1} />
  </Svg>
)
