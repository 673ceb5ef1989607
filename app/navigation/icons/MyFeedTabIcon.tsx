import Svg, { Path, type SvgProps } from 'react-native-svg'
import { chosen, idle } from './colors.ts'

const frame =
  'M7.4 2.6h9.2a4.8 4.8 0 0 1 4.8 4.8v9.2a4.8 4.8 0 0 1-4.8 4.8H7.4a4.8 4.8 0 0 1-4.8-4.8V7.4a4.8 4.8 0 0 1 4.8-4.8z'
const panes = [
  'M7.4 4.4h9.2a3 3 0 0 1 3 3v2.4a.6.6 0 0 1-.6.6H5a.6.6 0 0 1-.6-.6V7.4a3 3 0 0 1 3-3z',
  'M5 12.2h5.5a.6.6 0 0 1 .6.6V19a.6.6 0 0 1-.6.6H7.4a3 3 0 0 1-3-3v-3.8a.6.6 0 0 1 .6-.6z',
  'M13.5 12.2H19a.6.6 0 0 1 .6.6v3.8a3 3 0 0 1-3 3h-3.1a.6.6 0 0 1-.6-.6v-6.2a.6.6 0 0 1 .6-.6z',
]

export const MyFeedTabIcon = (props: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill={idle} {...props}>
    <Path fillRule="evenodd" d={frame + panes.join('')} />
  </Svg>
)

export const MyFeedTabIconFocused = (props: SvgProps) => <MyFeedTabIcon fill={chosen} {...props} />
