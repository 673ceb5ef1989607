import Svg, { G, Path, Rect, type SvgProps } from 'react-native-svg'
import { leaves } from '../../components/ui/pictures/AppLogo.tsx'

interface Props extends SvgProps {
  inks?: readonly string[]
  plus?: string
}

/** The leaves of the logo, beside a plus sign. */
export const AddTabIcon = ({ inks = greys, plus = 'black', ...rest }: Props) => (
  <Svg width={26} height={22} viewBox="0 0 26 22" {...rest}>
    <G transform="translate(0 4.6) scale(0.06)">
      {leaves.map(([, outline], i) => (
        <Path key={outline} fill={inks[i]} d={outline} />
      ))}
    </G>
    <Rect x={17.4} y={3.4} width={8.4} height={2} rx={1} fill={plus} />
    <Rect x={20.6} y={0.2} width={2} height={8.4} rx={1} fill={plus} />
  </Svg>
)

const greys = ['black', '#CFCFCF', '#A2A2A2', 'black', '#CFCFCF']
const greens = leaves.map(([fill]) => fill)

export const AddTabIconFocused = (props: SvgProps) => <AddTabIcon inks={greens} plus="#68936B" {...props} />
