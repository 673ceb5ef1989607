import Svg, { Path } from 'react-native-svg'

interface Props {
  size: number
  color: string
}

/** A crossed-out leaf, in the manner of the small icons. */
export const SoldLeaf = ({ size, color }: Props) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" stroke={color} strokeWidth={2} strokeLinecap="round">
    <Path d="M8 6.5C11 4.5 15 3.6 20.4 3.6C20.4 9 19.5 13 17.5 16M14.5 18.6C11.5 20 8 19.5 6 17.8C4 15.8 3.6 12.2 5.2 9.4" />
    <Path d="M3 21L11 13M3 3L21 21" />
  </Svg>
)
