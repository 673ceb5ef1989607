/*
 * Draws a search field whose text the caller holds: `value` comes in, and each change goes out
 * through `onChangeText`. While there is text, a cross stands beside the field; tapping it sends
 * an empty string out the same way and puts the cursor back. The row keeps no text of its own, so
 * a caller that ignores `onChangeText` sees nothing change.
 */
import { type ComponentRef, useRef } from 'react'
import { StyleSheet, type TextInput, type TextInputProps, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { FieldFrame } from '../form/FieldFrame.tsx'
import { TextField } from '../form/TextField.tsx'
import { Icon } from '../Icon.tsx'
import { SelectListIcons } from '../pictures/SelectListIcons.tsx'
import { Tap } from '../Tap.tsx'
import { BASE, materialTheme } from '../theme.ts'

interface Props extends TextInputProps {
  value: string
  onChangeText: (text: string) => void
}

/** Where one types what to look for in a list. */
export const SearchRow = ({ placeholder = t('screen:form:SearchPlaceholder'), ...rest }: Props) => {
  // Null until the field is mounted, hence the `?.` where it is used.
  const field = useRef<ComponentRef<typeof TextInput>>(null)
  // The cross goes away as soon as the value is empty, so the focus is handed to the field and one
  // can type on at once.
  const clear = () => {
    rest.onChangeText('')
    field.current?.focus()
  }

  return (
    <FieldFrame style={styles.frame}>
      <View style={styles.row}>
        <TextField
          ref={field}
          role="searchbox"
          aria-label={placeholder}
          placeholder={placeholder}
          returnKeyType="search"
          autoCorrect={false}
          {...rest}
          style={styles.field}
        />
        {rest.value !== '' && (
          <Tap aria-label={t('screen:form:Clear')} onPress={clear} style={styles.clear}>
            <Icon family="Feather" name="x" size={18} color={materialTheme.COLORS.MUTED} />
          </Tap>
        )}
        <SelectListIcons name="searchBoxIcon" fill={materialTheme.COLORS.INFO} />
      </View>
    </FieldFrame>
  )
}

/**
 * The cross is 44 high, but its margins of -2 above and below let it take up 40 in the row.
 */
const styles = StyleSheet.create({
  frame: { marginBottom: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 4 },
  // Else a long text takes room from the icon.
  field: { flexBasis: 0 },
  clear: { width: 44, height: 44, marginVertical: -2, alignItems: 'center', justifyContent: 'center' },
})
