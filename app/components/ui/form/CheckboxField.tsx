import { StyleSheet, type StyleProp, View, type ViewStyle } from 'react-native'
import { BASE, materialTheme } from '../theme.ts'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { CheckBox, type CheckBoxProps } from './CheckBox.tsx'
import { memoField } from './memoField.ts'

const { COLORS } = materialTheme

interface Props extends FieldProps, Partial<Pick<CheckBoxProps, 'iconRight' | 'checkedIcon' | 'uncheckedIcon'>> {
  label: string
  /** Stands before the label. */
  icon?: string
  checked?: boolean
  handleChange: (name: string, value: boolean) => void
  /** The box shows the opposite of what the form holds: `checked` is already turned about, the report turns it back. */
  invertValueBehavior?: boolean
  extraSmall?: boolean
  bold?: boolean
  lightLabel?: boolean
  lightWeightLabel?: boolean
  hideDivider?: boolean
  containerCheckBox?: StyleProp<ViewStyle>
  dontTakeFullSpace?: boolean
}

export const CheckboxField = memoField((props: Props) => {
  const { name, label, icon, checked, handleChange, invertValueBehavior, error, small, extraSmall } = props
  const { bold, lightLabel, lightWeightLabel, hideDivider, containerCheckBox, dontTakeFullSpace } = props
  const isTicked = Boolean(checked)

  return (
    <View style={containerCheckBox ?? styles.field}>
      <FieldFrame error={error} hideDivider style={styles.frame}>
        <CheckBox
          title={icon ? `${icon} ${label}` : label}
          titleStyle={{
            size: extraSmall ? 12 : small ? 14 : 16,
            color: lightLabel || lightWeightLabel ? COLORS.BLACK_LIGHT : COLORS.BLACK,
            bold: bold && !lightWeightLabel,
          }}
          checked={isTicked}
          disabled={props.disabled}
          iconRight={props.iconRight}
          checkedIcon={props.checkedIcon}
          uncheckedIcon={props.uncheckedIcon}
          style={dontTakeFullSpace && styles.narrow}
          onPress={() => handleChange(name, invertValueBehavior ? isTicked : !isTicked)}
        />
      </FieldFrame>
      {!hideDivider && <View style={checkboxFieldStyles.divider} />}
    </View>
  )
})

/** For what a form draws beside its boxes. */
export const checkboxFieldStyles = StyleSheet.create({
  divider: { marginTop: BASE, height: StyleSheet.hairlineWidth, backgroundColor: COLORS.INPUT },
  tipContainer: { padding: BASE, borderRadius: 2, backgroundColor: COLORS.SECONDARY },
})

const styles = StyleSheet.create({
  field: { marginBottom: 1.5 * BASE },
  frame: { marginBottom: 0 },
  narrow: { alignSelf: 'flex-start' },
})
