import Svg, { Path, type SvgProps } from 'react-native-svg'
import { chosen, idle } from './colors.ts'

const rim = 'M10.8 2.4a8.4 8.4 0 0 1 6.57 13.63l3.97 3.97a.95.95 0 0 1-1.34 1.34l-3.97-3.97A8.4 8.4 0 1 1 10.8 2.4z'
const glass = 'm0 1.8a6.6 6.6 0 1 0 0 13.2 6.6 6.6 0 0 0 0-13.2z'

export const ExploreTabIcon = (props: SvgProps) => (
  <Svg width={24} height={24} fill={idle} {...props}>
    <Path fillRule="evenodd" d={rim + glass} />
  </Svg>
)

export const ExploreTabIconFocused = (props: SvgProps) => <ExploreTabIcon fill={chosen} {...props} />
