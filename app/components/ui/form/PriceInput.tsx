/*
 * Lays a currency sign over the start of an amount's input and moves the text aside by the sign's
 * measured width. The sign becomes a button when the form can open a choice of currencies;
 * otherwise taps pass through it. Typed text goes to the form unchanged, with the field's name, so
 * reading and checking the amount is left to the form's rules.
 */
import { useState } from 'react'
import type { TextInputProps } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { reachOf, Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { InfoButton } from './InfoButton.tsx'
import { memoField } from './memoField.ts'
import { TextField, type TextFieldProps } from './TextField.tsx'

interface Props
  extends FieldProps, Omit<TextFieldProps, 'onBlur' | 'onChangeText' | 'placeholder' | 'textContentType'> {
  onChangeText: (name: string, text: string) => void
  textContentType?: TextInputProps['textContentType'] | 'textarea'
  /** Tells more about the amount. */
  handleSeeInformation?: () => void
  currencyLabel?: string
  handleOpenCurrencyOptions?: () => void
}

/** An amount after its currency, which may be a button. The form gets the text as typed. */
export const PriceInput = memoField((props: Props) => {
  // `disabled` is taken out here because it concerns more than the input: the currency, its button
  // and the information button follow it too. What remains in `input` is spread after the
  // defaults, so a caller's `keyboardType` replaces the number pad.
  const { name, label, error, small, disabled, textContentType, onChangeText, onBlur, ...more } = props
  const { handleSeeInformation, currencyLabel, handleOpenCurrencyOptions, ...input } = more
  // Only "textarea" is no real content type, so it is turned into settings for several lines and
  // never handed on as a type.
  const content =
    textContentType === 'textarea' ? { multiline: true, numberOfLines: 4, maxLength: 50 } : { textContentType }
  // The sign is positioned absolutely and takes no room in the row, so the input needs its width
  // for a margin. It is 0 until the first layout, when the margin falls back to 12; a sign 30 wide
  // gives 33. A new label or size is measured again.
  const [currencyWidth, setCurrencyWidth] = useState(0)
  // Made once for both cases below, so the sign is measured the same way whether or not it can be
  // pressed.
  const currency = (
    <AppText
      bold
      size={small ? 12 : 15}
      muted={disabled}
      onLayout={({ nativeEvent }) => setCurrencyWidth(nativeEvent.layout.width)}
    >
      {currencyLabel}
    </AppText>
  )

  return (
    <FieldFrame
      label={label}
      error={error}
      small={small}
      aside={
        label && handleSeeInformation ? (
          <InfoButton label={label} disabled={disabled} onPress={handleSeeInformation} />
        ) : undefined
      }
    >
      <View style={styles.row}>
        <TextField
          keyboardType="number-pad"
          small={small}
          disabled={disabled}
          style={[styles.amount, { marginLeft: Math.max(12, currencyWidth + 3) }]}
          {...content}
          {...input}
          onChangeText={text => onChangeText(name, text)}
          onBlur={() => onBlur?.(name)}
        />
        {handleOpenCurrencyOptions ? (
          <Tap
            aria-label={[label, currencyLabel].filter(Boolean).join(', ')}
            disabled={disabled}
            onPress={handleOpenCurrencyOptions}
            reach={reachOf(currencyWidth)}
            style={styles.currency}
          >
            {currency}
          </Tap>
        ) : (
          // A sign that opens nothing leaves the tap to the input.
          <View style={[styles.currency, styles.plain]}>{currency}</View>
        )}
      </View>
    </FieldFrame>
  )
})

/**
 * The row gives the absolutely placed currency its frame: it is centred on the height of the
 * input, not of the whole field with label and error.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // Above the reach of the currency: a tap on the amount is meant for that.
  amount: { zIndex: 1 },
  currency: { position: 'absolute', alignSelf: 'center' },
  plain: { pointerEvents: 'none' },
})
