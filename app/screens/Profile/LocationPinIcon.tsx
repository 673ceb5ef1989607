import Svg, { Path, type SvgProps } from 'react-native-svg'
import { materialTheme } from '../../components/ui/theme.ts'

/** A map pin: a drop with a hole. */
export const LocationPinIcon = (props: SvgProps) => (
  <Svg width={18} height={16} viewBox="0 0 24 24" fill={materialTheme.COLORS.MUTED} {...props}>
    <Path
      fillRule="evenodd"
      d="M12 1a8 8 0 0 0-8 8c0 6 8 14 8 14s8-8 8-14a8 8 0 0 0-8-8zm0 5a3 3 0 1 1 0 6 3 3 0 0 1 0-6z"
    />
  </Svg>
)
