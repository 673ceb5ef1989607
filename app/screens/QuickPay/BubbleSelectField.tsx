import { StyleSheet, View } from 'react-native'
import { FormInput, type FormInputProps } from '../../components/ui/form/FormInput.tsx'
import { memoField } from '../../components/ui/form/memoField.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { containing } from '../../domain/containing.ts'

const { COLORS } = materialTheme

interface Props extends Omit<FormInputProps, 'value' | 'onChangeText'> {
  items: readonly string[]
  selectedValue?: string
  onChangeSelectedValue: (name: string, value: string) => void
}

/** A text that is typed, or tapped among those that were used before. */
export const BubbleSelectField = memoField((props: Props) => {
  const { items, selectedValue = '', onChangeSelectedValue, ...input } = props
  // Whoever types one of many is shown those that fit, and all again beside a whole one.
  const fitting = items.includes(selectedValue) ? items : containing(items, item => item, selectedValue)
  return (
    <View>
      <FormInput {...input} value={selectedValue} onChangeText={onChangeSelectedValue} />
      <View style={fitting.length > 0 && styles.bubbles}>
        {fitting.map(item => (
          <Tap
            key={item}
            aria-pressed={item === selectedValue}
            reach={4}
            style={styles.bubble}
            onPress={() => onChangeSelectedValue(props.name, item)}
          >
            <AppText bold numberOfLines={1} color={COLORS.PRIMARY}>
              {item}
            </AppText>
          </Tap>
        ))}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  bubbles: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE / 2, marginBottom: BASE },
  bubble: {
    maxWidth: '100%',
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: BASE,
    borderRadius: 18,
    backgroundColor: COLORS.SECONDARY,
  },
})
