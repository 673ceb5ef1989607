import Svg from 'react-native-svg'
import { materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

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
    stroke={COLORS.TRUE_BLACK}
    strokeWidth={2}
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    {children}
  </Svg>
)
