/*
 * Edits a whole number that the form owns, keeping only the unfinished text in its own state.
 * While someone types, that text is shown in place of the value, and a number within the limits is
 * reported at once. Leaving the field or submitting brings the rest within the limits and drops
 * the text, so the form's value shows again. Buttons and arrow keys share one path, which starts
 * from the typed number if there is one.
 */
import { useState } from 'react'
import { AccessibilityInfo, StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { Icon } from '../Icon.tsx'
import { reachOf, Tap } from '../Tap.tsx'
import { BASE, fontBold, materialTheme } from '../theme.ts'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { memoField } from './memoField.ts'
import { TextField, type TextFieldProps } from './TextField.tsx'

const { COLORS } = materialTheme

interface Props extends FieldProps, Omit<TextFieldProps, 'onBlur' | 'placeholder' | 'value'> {
  label: string
  value?: number | null
  onChangeValue: (name: string, value: number) => void
  /** Below 0 only where the form asks for it. */
  minValue?: number
  maxValue?: number
  step?: number
  isLight?: boolean
  /** Of the label. */
  size?: number
}

/** A whole number: typed, or moved by its buttons and the arrow keys. The form only hears of numbers it can take. */
export const NumberStepperField = memoField((props: Props) => {
  const {
    name,
    label,
    value,
    error,
    small,
    onChangeValue,
    onBlur,
    onSubmitEditing,
    isLight,
    size = 14,
    ...rest
  } = props
  // The defaults serve the arithmetic. The input's `aria-valuemax` takes `props.maxValue` instead,
  // so that without a maximum no huge number is given as one.
  const { minValue = 0, maxValue = Number.MAX_SAFE_INTEGER, step = 1, disabled, ...input } = rest
  const [typed, setTyped] = useState<string>()

  const limit = (number: number) => Math.min(maxValue, Math.max(minValue, number))
  // A number the form already has is not told again, which keeps leaving the field from repeating
  // what typing reported.
  const report = (number: number) => {
    if (number !== value) onChangeValue(name, number)
  }
  const type = (text: string) => {
    const digits = text.replace(/\D/g, '')
    setTyped(digits)
    // With limits of 5 and 20, typing 12 passes through 1, which stays in the field untold, and
    // then reports 12. Correcting the 1 here would put a 5 under the typist's fingers.
    if (digits && Number(digits) === limit(Number(digits))) report(Number(digits))
  }
  // Runs on submitting and on leaving. Once the text is cleared a further run reports nothing, and
  // an emptied field reports nothing either: it goes back to the form's value.
  const settle = () => {
    if (typed) report(limit(Number(typed)))
    setTyped(undefined)
  }

  // What the buttons and limits count from: a typed 300 counts as 20 where 20 is the most, so
  // "more" is already off before the field is left.
  const present = typed ? limit(Number(typed)) : value
  const move = (by: number) => {
    // Without any number it counts from 0, and the limits still hold: one step down with a minimum
    // of 1 gives 1.
    const next = limit((present ?? 0) + by)
    // The typed text has to go, or it would cover the new value in the input.
    setTyped(undefined)
    report(next)
    AccessibilityInfo.announceForAccessibility(String(next))
  }
  const button = (icon: 'minus' | 'plus', text: string, by: number, isAtEnd: boolean) => (
    <Tap
      aria-label={`${label}: ${text}`}
      disabled={disabled || isAtEnd}
      reach={reachOf(side)}
      style={[styles.button, (disabled || isAtEnd) && styles.off]}
      onPress={() => move(by)}
    >
      <Icon family="Feather" name={icon} size={20} color={COLORS.WHITE} />
    </Tap>
  )

  return (
    <FieldFrame
      label={label}
      error={error}
      errorSize={14}
      labelSize={size}
      labelColor={isLight ? COLORS.BLACK_LIGHT : COLORS.BLACK}
    >
      <View style={styles.stepper}>
        {button('minus', t('screen:form:Fewer'), -step, present != null && present <= minValue)}
        <TextField
          role="spinbutton"
          aria-valuenow={present ?? undefined}
          aria-valuemin={minValue}
          aria-valuemax={props.maxValue}
          keyboardType="number-pad"
          selectTextOnFocus
          small={small}
          disabled={disabled}
          style={styles.number}
          {...input}
          value={typed ?? value?.toString() ?? ''}
          onChangeText={type}
          onKeyPress={event => {
            // Other keys find no entry and keep their usual effect.
            const by = { ArrowUp: step, ArrowDown: -step }[event.nativeEvent.key]
            if (!by) return
            // In a browser the up and down arrows would also move the caret within the text.
            event.preventDefault()
            move(by)
          }}
          onSubmitEditing={event => {
            settle()
            onSubmitEditing?.(event)
          }}
          onBlur={() => {
            settle()
            onBlur?.(name)
          }}
        />
        {button('plus', t('screen:form:More'), step, present != null && present >= maxValue)}
      </View>
    </FieldFrame>
  )
})

/** Of a button: the field is no higher than a text beside it. */
const side = 32

const styles = StyleSheet.create({
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: BASE / 2,
  },
  button: {
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: side / 2,
    backgroundColor: COLORS.PRIMARY,
  },
  off: { opacity: 0.3 },
  number: { width: 62, flexGrow: 0, textAlign: 'center', fontFamily: fontBold },
})
