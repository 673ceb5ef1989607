import Svg, { Circle, Path } from 'react-native-svg'
import { kitColors } from '../theme.ts'

/** Drawn like the icons of Feather, which has no leaf. */
export const LeafInCircle = ({ size }: { size: number }) => (
  <Svg
    width={size}
    height={size}
    viewBox="0 0 24 24"
    fill="none"
    stroke={kitColors.BLACK}
    strokeWidth={2}
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    <Circle cx={12} cy={12} r={10} />
    <Path d="M8 16.5C6.5 10.5 10 7 17 7C17.5 13.5 14 17 8.5 14.5M8 16.5L13 11" />
  </Svg>
)
