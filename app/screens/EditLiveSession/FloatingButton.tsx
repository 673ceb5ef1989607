import { StyleSheet } from 'react-native'
import { Tap, type TapProps } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'

const { SECONDARY, SHADOW } = materialTheme.COLORS

/** Round, over the list of plants. */
export const FloatingButton = (props: Omit<TapProps, 'style'> & { 'aria-label': string }) => (
  <Tap {...props} style={styles.button} />
)

const size = 48
const styles = StyleSheet.create({
  button: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SECONDARY,
    boxShadow: `0 1px 3px ${SHADOW}`,
  },
})
