import { useImperativeHandle, useState } from 'react'
import { StyleSheet, TextInput, type TextInputProps, type TextStyle, View } from 'react-native'
import { addressLines } from '../../../device/input/autofill'
import { linesAreMost, returnLeavesField } from '../../../device/platform'
import { t } from '../../../i18n/t.ts'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { fontRegular, lineHeightOf, materialTheme } from '../theme.ts'
import { useFramed } from './framed.ts'
import { useAutoFocus } from './useAutoFocus.ts'

const { COLORS, SIZES } = materialTheme

export interface TextFieldProps extends TextInputProps {
  ref?: React.ComponentProps<typeof TextInput>['ref']
  small?: boolean
  disabled?: boolean
  /** How many lines it has room for at first; it grows with its text. */
  numberOfLines?: number
}

/** The text input of every field: in a `FieldFrame` it is named by the label and tied to the error. */
export const TextField = ({ ref, small, disabled = false, secureTextEntry, style, ...rest }: TextFieldProps) => {
  const { numberOfLines = 3, ...props } = rest
  const { naming, isWrong, focusing, focusStyle, control } = useFramed()
  const { field, autoFocus } = useAutoFocus(props.autoFocus)
  useImperativeHandle(ref, () => field.current!, [field])
  useImperativeHandle(control, () => field.current!, [field])
  const [isRevealed, setIsRevealed] = useState(false)
  /** Whoever is brought back to a text goes on at its end. */
  const end = props.autoFocus ? props.value?.length : undefined
  const [selection, setSelection] = useState(end ? { start: end, end } : undefined)
  const onBrowsersOnly = { 'aria-invalid': isWrong }

  const input = (
    <TextInput
      maxFontSizeMultiplier={SIZES.MAX_FONT_SIZE_MULTIPLIER}
      placeholderTextColor={COLORS.MUTED}
      autoComplete={autoComplete[props.textContentType ?? ''] as TextInputProps['autoComplete']}
      editable={!disabled}
      aria-disabled={disabled}
      secureTextEntry={secureTextEntry && !isRevealed}
      {...naming}
      {...onBrowsersOnly}
      selection={selection}
      blurOnSubmit={returnLeavesField ? undefined : false}
      {...props}
      numberOfLines={linesAreMost ? undefined : numberOfLines}
      ref={field}
      autoFocus={autoFocus}
      onSelectionChange={event => {
        setSelection(undefined)
        props.onSelectionChange?.(event)
      }}
      onFocus={event => {
        focusing.onFocus()
        props.onFocus?.(event)
      }}
      onBlur={event => {
        focusing.onBlur()
        props.onBlur?.(event)
      }}
      style={[
        styles.input,
        small && styles.small,
        props.multiline && [styles.multiline, { minHeight: 22 + numberOfLines * lineHeightOf(15) }],
        focusStyle,
        disabled && styles.disabled,
        style,
      ]}
    />
  )
  if (!secureTextEntry) return input
  return (
    <View style={styles.secret}>
      {input}
      <Tap
        style={styles.eye}
        aria-label={t(isRevealed ? 'screen:form:HidePassword' : 'screen:form:ShowPassword')}
        onPress={() => setIsRevealed(!isRevealed)}
      >
        <Icon family="Feather" name={isRevealed ? 'eye-off' : 'eye'} size={20} />
      </Tap>
    </View>
  )
}

/** Browsers and Android name differently what iOS calls the type of a text. */
const autoComplete: Readonly<Record<string, string>> = {
  none: 'off',
  emailAddress: 'email',
  givenName: 'given-name',
  familyName: 'family-name',
  username: 'username',
  password: 'current-password',
  newPassword: 'new-password',
  name: 'name',
  telephoneNumber: 'tel',
  postalCode: 'postal-code',
  countryName: 'country',
  ...addressLines,
}

const styles = StyleSheet.create({
  // 44 high for the finger, 40 (small: 33) for the layout.
  input: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 0,
    minHeight: 44,
    marginVertical: -2,
    padding: 0,
    fontFamily: fontRegular,
    fontSize: 15,
    color: COLORS.BLACK,
    // A long hint ends in dots, as it does on phones.
    textOverflow: 'ellipsis',
  } as TextStyle,
  small: { marginVertical: -5.5, fontSize: 12 },
  multiline: {
    // A long text scrolls in its field, so that what comes below stays near.
    maxHeight: 22 + 12 * lineHeightOf(15),
    paddingVertical: 11,
    lineHeight: lineHeightOf(15),
    textAlignVertical: 'top',
    // Phones let it grow with its text, browsers need to be told.
    fieldSizing: 'content',
  } as TextStyle,
  disabled: { color: COLORS.MUTED },
  secret: { flexDirection: 'row', alignItems: 'center' },
  eye: { width: 44, height: 44, marginVertical: -2, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
})
