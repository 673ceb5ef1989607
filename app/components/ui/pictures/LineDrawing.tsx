import Svg from 'react-native-svg'
import { kitColors } from '../theme.ts'

interface Props {
  size: number
  children: React.ReactNode
}

/** For pictures that stand among the icons of Feather, which has none like them. */
export const LineDrawing = ({ size, children }: Props) => (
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
    {children}
  </Svg>
)
