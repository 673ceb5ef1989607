import Svg, { Circle, Path, type SvgProps } from 'react-native-svg'
import { materialTheme } from '../../../components/ui/theme.ts'

const green = materialTheme.COLORS.SECONDARY

/** A plus beside the picture that it adds. */
export const QuickAddPlantIcon = (props: SvgProps) => (
  <Svg width={30} height={24} viewBox="0 0 30 24" fill="none" aria-hidden {...props}>
    <Path d="M1 12h8M5 8v8" stroke={green} strokeWidth={2.2} strokeLinecap="round" />
    <Path
      d="M12 3.5h14a2.5 2.5 0 0 1 2.5 2.5v12a2.5 2.5 0 0 1-2.5 2.5H12"
      stroke={green}
      strokeWidth={2}
      strokeLinecap="round"
    />
    <Path d="M11 18l5.5-7 3.8 4.6 2-2.2 3.7 4.6z" fill={green} />
    <Circle cx={22.5} cy={8.5} r={1.8} fill={green} />
  </Svg>
)
