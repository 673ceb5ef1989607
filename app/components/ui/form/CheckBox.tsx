import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { AppText, type AppTextProps } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { useFramed } from './framed.ts'

const { COLORS } = materialTheme

export interface CheckBoxProps {
  title: string
  titleStyle?: Pick<AppTextProps, 'size' | 'color' | 'bold'>
  checked: boolean
  disabled?: boolean
  /** "radio" for one choice of several that is drawn as boxes. */
  role?: 'checkbox' | 'radio'
  /** The box stands at the right unless this is false. */
  iconRight?: boolean
  /** "dot-circle-o" with "circle-o" makes it one choice of several. */
  checkedIcon?: 'check-square-o' | 'dot-circle-o'
  uncheckedIcon?: 'square-o' | 'circle-o'
  style?: StyleProp<ViewStyle>
  onPress: () => void
}

/** A box to tick; its title can be tapped as well. */
export const CheckBox = (props: CheckBoxProps) => {
  const { title, titleStyle, checked, disabled, iconRight, style, onPress } = props
  const { checkedIcon = 'check-square-o', uncheckedIcon = 'square-o' } = props
  const { role = checkedIcon === 'dot-circle-o' ? 'radio' : 'checkbox' } = props
  const { naming, control } = useFramed()
  return (
    <Tap
      ref={control}
      {...naming}
      role={role}
      aria-label={title}
      aria-checked={checked}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, iconRight === false && styles.boxFirst, disabled && styles.disabled, style]}
    >
      <AppText {...titleStyle} style={[styles.title, iconRight && styles.flush]}>
        {title}
      </AppText>
      <Icon family="FontAwesome" name={checked ? checkedIcon : uncheckedIcon} size={24} color={COLORS.PRIMARY} />
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2, minHeight: 44 },
  boxFirst: { flexDirection: 'row-reverse' },
  title: { flexGrow: 1, flexShrink: 1, marginLeft: 5 },
  flush: { marginLeft: 0 },
  disabled: { opacity: 0.5 },
})
