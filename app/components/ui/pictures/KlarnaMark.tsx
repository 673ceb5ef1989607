import Svg, { Rect, Text } from 'react-native-svg'
import { fontBold, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

interface Props {
  width: number
  height: number
}

/** Says with whom one pays later. Its ground is that of the banner, where only the letters show. */
export const KlarnaMark = ({ width, height }: Props) => {
  const fontSize = width / 4.2
  return (
    <Svg role="img" aria-label="Klarna" width={width} height={height}>
      <Rect width={width} height={height} rx={5} fill={COLORS.KLARNA} />
      <Text
        x={width / 2}
        y={height / 2 + 0.35 * fontSize}
        textAnchor="middle"
        fontFamily={fontBold}
        fontSize={fontSize}
        fill={COLORS.TRUE_BLACK}
      >
        Klarna
      </Text>
    </Svg>
  )
}
