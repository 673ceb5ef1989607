import Svg, { Path } from 'react-native-svg'
import { materialTheme } from '../../../components/ui/theme.ts'

const green = materialTheme.COLORS.PRIMARY

/** A leaf with a plus. */
export const AddPlantIcon = () => (
  <Svg width={26} height={22} viewBox="0 0 26 22" fill="none" aria-hidden>
    <Path d="M2 20C2 9 8 3 18.5 3c0 10-5 15.5-13 14.5z" fill={green} />
    <Path d="M2 21C4.500 15.500 8 11.500 13 8.500" stroke={materialTheme.COLORS.SECONDARY} strokeWidth={1.4} />
    <Path d="M20.500 13.500v8M16.500 17.500h8" stroke={green} strokeWidth={2.4} strokeLinecap="round" />
  </Svg>
)
