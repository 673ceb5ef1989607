import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { Pulse } from '../../device/appearance/Pulse'
import { materialTheme } from './theme.ts'

interface Props {
  width?: ViewStyle['width']
  height?: number
  radius?: number
  /** A circle as wide as it is high. */
  round?: boolean
  style?: StyleProp<ViewStyle>
}

/** A quiet block in the place and size of what is still loading. */
export const Skeleton = ({ height = 16, width = '100%', radius = 8, round = false, style }: Props) => (
  <Pulse
    kind="fade"
    duration={900}
    aria-hidden
    style={[styles.block, { height, width: round ? height : width, borderRadius: round ? height / 2 : radius }, style]}
  />
)

const styles = StyleSheet.create({ block: { backgroundColor: materialTheme.COLORS.GREY } })
