import Svg, { Circle, Path, type SvgProps } from 'react-native-svg'
import { materialTheme } from '../theme.ts'

/** The sign of live shows, large: for a page that has none yet. */
export const LiveLogoIcon = ({ color = materialTheme.COLORS.TRUE_BLACK, ...rest }: SvgProps) => (
  <Svg width={147} height={151} viewBox="0 0 47 51" fill="none" stroke={color} strokeLinejoin="round" {...rest}>
    <Path
      d="M9.5 45.5a8 8 0 0 1-8-8v-28a8 8 0 0 1 8-8h28a8 8 0 0 1 8 8v28a8 8 0 0 1-8 8"
      strokeWidth={2.548}
      strokeLinecap="round"
    />
    <Circle cx={23.956} cy={23.446} r={11.468} strokeWidth={2.548} />
    <Path d="M20.7 18.4l8.2 5-8.2 5z" fill={color} strokeWidth={1.5} />
    <Path
      d="M14 42v7h3.4M20.4 42v7M23.2 42l2.6 7 2.6-7M34.4 42h-3.6v7h3.6M30.8 45.5h3.2"
      strokeWidth={1.8}
      strokeLinecap="round"
    />
  </Svg>
)
