import Svg, { Circle, Path, type SvgProps } from 'react-native-svg'
import { chosen, idle } from './colors.ts'

export const ProfileTabIcon = (props: SvgProps) => (
  <Svg
    width={55}
    height={50}
    viewBox="0 0 55 18"
    fill="none"
    stroke={idle}
    strokeWidth={1.696}
    strokeLinecap="round"
    strokeLinejoin="round"
    {...props}
  >
    <Circle cx={27.5} cy={5.2} r={3.8} />
    <Path d="M19.6 17.7c.5-3.6 3.7-5.7 7.9-5.7s7.4 2.1 7.9 5.7" />
  </Svg>
)

export const ProfileTabIconFocused = (props: SvgProps) => <ProfileTabIcon stroke={chosen} {...props} />
