import { Path, Rect, type SvgProps } from 'react-native-svg'
import { chosen } from './colors.ts'
import { LineIcon } from './LineIcon.tsx'

export const MessagesTabIcon = (props: SvgProps) => (
  <LineIcon strokeWidth={1.789} {...props}>
    <Rect x={17.9} y={1.4} width={19.2} height={15.2} rx={3.2} />
    <Path d="M18.8 4.6l7 5.1a2.9 2.9 0 0 0 3.4 0l7-5.1" />
  </LineIcon>
)

export const MessagesTabIconFocused = (props: SvgProps) => <MessagesTabIcon stroke={chosen} {...props} />
