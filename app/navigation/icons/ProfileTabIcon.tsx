import { Circle, Path, type SvgProps } from 'react-native-svg'
import { chosen } from './colors.ts'
import { LineIcon } from './LineIcon.tsx'

export const ProfileTabIcon = (props: SvgProps) => (
  <LineIcon strokeWidth={1.696} {...props}>
    <Circle cx={27.5} cy={5.2} r={3.8} />
    <Path d="M19.6 17.7c.5-3.6 3.7-5.7 7.9-5.7s7.4 2.1 7.9 5.7" />
  </LineIcon>
)

export const ProfileTabIconFocused = (props: SvgProps) => <ProfileTabIcon stroke={chosen} {...props} />
