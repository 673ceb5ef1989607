import Svg, { Path, Rect, Text } from 'react-native-svg'
import { fontBold, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

/** A parcel that names its carrier; it also stands within a line of text. */
export const UpsMark = ({ width = 24 }: { width?: number }) => (
  <Svg role="img" aria-label="UPS" width={width} height={width * 0.75} viewBox="0 0 24 18">
    <Rect x={0.5} y={0.5} width={23} height={17} rx={2.5} fill={COLORS.TIP} />
    <Path d="M1 5H23M10 1V5M14 1V5" stroke={COLORS.TRUE_BLACK} strokeWidth={1} />
    <Text x={12} y={14.5} textAnchor="middle" fontFamily={fontBold} fontSize={9} fill={COLORS.TRUE_BLACK}>
      UPS
    </Text>
  </Svg>
)
