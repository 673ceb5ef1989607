import { StyleSheet, View } from 'react-native'
import type { OptionItem } from '../../domain/listings/catalogue.ts'
import { label as textOf } from '../../i18n/t.ts'
import { CheckboxField } from '../ui/form/CheckboxField.tsx'
import { FieldFrame } from '../ui/form/FieldFrame.tsx'
import { memoField } from '../ui/form/memoField.ts'

interface Props<Key extends string> {
  name: string
  label?: string
  options: readonly OptionItem<Key>[]
  value?: Key
  onChangeValue: (name: string, value: Key) => void
  disabled?: boolean
}

/** One of a few ways to sell, beside each other. */
export const SaleTypeSelector = memoField(<Key extends string>(props: Props<Key>) => {
  const { name, label, options, value, onChangeValue, disabled } = props
  return (
    <FieldFrame label={label} hideDivider>
      <View role="radiogroup" aria-label={label} style={styles.row}>
        {options.map(({ key, label }) => (
          <CheckboxField
            key={key}
            name={key}
            label={textOf(label)}
            checked={key === value}
            handleChange={() => onChangeValue(name, key)}
            checkedIcon="dot-circle-o"
            uncheckedIcon="circle-o"
            iconRight={false}
            small
            hideDivider
            containerCheckBox={noMargin}
            disabled={disabled}
          />
        ))}
      </View>
    </FieldFrame>
  )
})

const noMargin = {}
const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 30 } })
