import { StyleSheet, View, type ViewProps } from 'react-native'
import Svg, { Path, Polygon } from 'react-native-svg'
import { namedDrawing } from '../ui/namedDrawing.ts'
import { materialTheme } from '../ui/theme.ts'

/** A seal with ten points. */
const seal = Array.from({ length: 20 }, (_, index) => {
  const angle = (index * Math.PI) / 10
  const radius = index % 2 ? 5.6 : 6.7
  return `${7 + radius * Math.sin(angle)},${7 - radius * Math.cos(angle)}`
}).join(' ')

export interface BadgeProps extends ViewProps {
  size?: number
  color?: string
  /** Its tick, on a coloured ground. */
  tickColor?: string
}

interface Props extends BadgeProps {
  'aria-label': string
  color: string
  /** In place of a tick. */
  mark?: React.ReactNode
}

/** Stands behind a name. Drawn here, since the icon font that has such a seal weighs more than the whole app. */
export const SellerBadge = ({
  size = 14,
  color,
  tickColor = materialTheme.COLORS.WHITE,
  mark,
  style,
  'aria-label': name,
  'aria-hidden': isHidden,
  ...rest
}: Props) => (
  <View {...(!isHidden && namedDrawing(name))} aria-hidden={isHidden} {...rest} style={[styles.badge, style]}>
    <Svg width={size} height={size} viewBox="0 0 14 14">
      <Polygon points={seal} fill={color} stroke={color} strokeWidth={0.6} strokeLinejoin="round" />
      {mark ?? <Path d="M4.2 7.2L6.2 9.2L9.9 5.1" fill="none" stroke={tickColor} strokeWidth={1.5} />}
    </Svg>
  </View>
)

const styles = StyleSheet.create({ badge: { marginHorizontal: 2, marginBottom: 2 } })
