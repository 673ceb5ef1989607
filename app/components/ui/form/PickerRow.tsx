import { StyleSheet } from 'react-native'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { useFramed } from './framed.ts'

const { BLACK } = materialTheme.COLORS

interface Props {
  /** What was chosen, as people read it. */
  value?: string
  placeholder?: string
  /** In place of the chevron. */
  icon?: React.ReactNode
  small?: boolean
  disabled?: boolean
  onPress?: () => void
}

/** In place of a text input: shows what was chosen, and opens what to choose from. */
export const PickerRow = ({ value, placeholder, small, disabled, onPress, ...props }: Props) => {
  const { icon = <Icon family="Entypo" name="chevron-thin-down" size={small ? 14 : 20} color={BLACK} /> } = props
  const { label, naming, focusing, focusStyle, control } = useFramed()
  const shown = value ?? placeholder
  return (
    <Tap
      ref={control}
      {...naming}
      {...focusing}
      aria-label={[label, shown].filter(Boolean).join(', ')}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, small && styles.small, focusStyle]}
    >
      <AppText size={small ? 12 : 15} muted={disabled || value === undefined} style={styles.text}>
        {shown}
      </AppText>
      {icon}
    </Tap>
  )
}

const styles = StyleSheet.create({
  // 44 high for the finger, 40 (small: 33) for the layout.
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2, minHeight: 44, marginVertical: -2 },
  small: { marginVertical: -5.5 },
  text: { flex: 1 },
})
