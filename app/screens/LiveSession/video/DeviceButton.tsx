/*
 * Draws one control of the video call: a tappable column with an icon in a circle and its title
 * below. Flags from the caller pick the colours, and the remaining Tap props pass through, so the
 * same button serves as a plain action or, given a role and a checked state, as a switch.
 */
import { StyleSheet, View } from 'react-native'
import { Icon, type IconProps } from '../../../components/ui/Icon.tsx'
import { Tap, type TapProps } from '../../../components/ui/Tap.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'

const { ERROR, VIDEO_PILL, WHITE } = materialTheme.COLORS

/**
 * The button sets style and children itself, so callers can't pass them. An aria-label from a
 * caller has no effect either, because the title is written after the spread props.
 */
interface Props extends Omit<TapProps, 'style' | 'children'> {
  title: string
  name: Extract<IconProps, { family: 'Feather' }>['name']
  /** What is switched off. */
  isOff?: boolean
  /** It ends something. */
  isRed?: boolean
}

/** A round button of the video controls, with its name below. */
export const DeviceButton = ({ title, name, isOff = false, isRed = false, ...rest }: Props) => (
  <Tap {...rest} aria-label={title} style={[styles.button, rest.disabled && styles.disabled]}>
    <View style={[styles.circle, isRed && styles.red, isOff && styles.off]}>
      <Icon family="Feather" name={name} size={26} color={isOff ? ERROR : WHITE} />
    </View>
    <AppText center size={12} color={WHITE} style={styles.title}>
      {title}
    </AppText>
  </Tap>
)

const size = 60
/**
 * In the circle's style array the later entry wins: a button that is both red and off gets the
 * white circle of off, with the icon in ERROR.
 */
const styles = StyleSheet.create({
  button: { flex: 1, alignItems: 'center', gap: 4, paddingHorizontal: 2 },
  disabled: { opacity: 0.4 },
  circle: {
    width: size,
    // In a browser at 200 % four of them have less room.
    maxWidth: '100%',
    aspectRatio: 1,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: VIDEO_PILL,
  },
  red: { backgroundColor: ERROR },
  off: { backgroundColor: WHITE },
  title: { alignSelf: 'stretch' },
})
