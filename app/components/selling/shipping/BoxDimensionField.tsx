/*
 * Draws one labelled input for a measure of a box and hands what is typed to the form as text.
 * Each change passes through numberIn first: the first comma becomes a point, then whatever is
 * neither digit nor point is dropped, so '7,5a' arrives as '7.5' and '1,2,3' as '1.23'. The value
 * stays a string, and its range is not checked here.
 */
import { StyleSheet, type TextInput, View } from 'react-native'
import type { FieldProps } from '../../ui/form/FieldFrame.tsx'
import { memoField } from '../../ui/form/memoField.ts'
import { TextField } from '../../ui/form/TextField.tsx'
import { useWrongField } from '../../ui/form/wrongFields.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, fontBold, materialTheme } from '../../ui/theme.ts'

const { COLORS } = materialTheme

interface Props extends FieldProps {
  label: string
  value?: string
  onChangeText: (name: string, text: string) => void
}

/** Some keypads have a comma where others have a point. */
const numberIn = (typed: string) => typed.replace(',', '.').replace(/[^\d.]/g, '')

/** One side of a box, or its weight. */
export const BoxDimensionField = memoField((props: Props) => {
  const { name, label, value, placeholder, error, disabled, onChangeText, onBlur } = props
  // The hook only learns whether there is an error. The message itself is not drawn here: it goes
  // to the input as its accessibility hint, while the border shows that something is wrong.
  const { place, control } = useWrongField<React.ComponentRef<typeof TextInput>>(Boolean(error))
  const onBrowsersOnly = { 'aria-invalid': Boolean(error) }
  return (
    <View ref={place} style={styles.field}>
      <TextField
        ref={control}
        {...onBrowsersOnly}
        aria-label={label}
        accessibilityHint={error}
        keyboardType="decimal-pad"
        selectTextOnFocus
        maxLength={5}
        value={value}
        placeholder={placeholder}
        disabled={disabled}
        style={[styles.input, value ? styles.filled : undefined, error ? styles.wrong : undefined]}
        onChangeText={typed => onChangeText(name, numberIn(typed))}
        onBlur={() => onBlur?.(name)}
      />
      <AppText aria-hidden bold center size={12}>
        {label}
      </AppText>
    </View>
  )
})

/**
 * In the style list of the input, filled and wrong come after input, so the border of 2 in the
 * error colour wins over the plain one of 1.
 */
const styles = StyleSheet.create({
  field: { flexBasis: 72, flexShrink: 1, alignItems: 'center', gap: BASE / 4 },
  input: {
    flexGrow: 0,
    width: '100%',
    marginVertical: 0,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: COLORS.INPUT,
    textAlign: 'center',
  },
  filled: { fontFamily: fontBold },
  wrong: { borderWidth: 2, borderColor: COLORS.ERROR },
})
