import { StyleSheet, View } from 'react-native'
import { Tap, type TapProps } from '../ui/Tap.tsx'
import { materialTheme } from '../ui/theme.ts'

const { DARK_VEIL, ERROR } = materialTheme.COLORS

interface Props extends Omit<TapProps, 'aria-label'> {
  'aria-label': string
  /** Something behind it wants to be seen to. */
  hasDot?: boolean
}

/** A round button over the picture, as large as a finger wants it; its icon stands inside. */
export const VideoButton = ({ hasDot = false, style, children, ...rest }: Props) => (
  <Tap {...rest} style={[styles.button, style]}>
    {children}
    {hasDot && <View style={styles.dot} />}
  </Tap>
)

const size = 44
const styles = StyleSheet.create({
  button: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: DARK_VEIL,
  },
  dot: { position: 'absolute', top: 2, left: 2, width: 10, height: 10, borderRadius: 5, backgroundColor: ERROR },
})
