import { StyleSheet } from 'react-native'
import { Icon, type IconProps } from '../../ui/Icon.tsx'
import { Tap, type TapProps } from '../../ui/Tap.tsx'
import { materialTheme } from '../../ui/theme.ts'

const { COLORS } = materialTheme

interface Props extends Omit<TapProps, 'style' | 'children'> {
  'aria-label': string
  name: Extract<IconProps, { family: 'Feather' }>['name']
  color?: string
}

/** One of a call's own buttons. */
export const ControlButton = ({ name, color = COLORS.DEEP_BLUE, ...rest }: Props) => (
  <Tap {...rest} style={[styles.button, { backgroundColor: color }, rest.disabled && styles.disabled]}>
    <Icon family="Feather" name={name} size={25} color={COLORS.WHITE} />
  </Tap>
)

const styles = StyleSheet.create({
  button: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
})
