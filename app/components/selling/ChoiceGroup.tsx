import { StyleSheet, View } from 'react-native'
import type { OptionItem } from '../../domain/catalogue.ts'
import { label, type TextKey } from '../../i18n/t.ts'
import { CheckboxField } from '../form/CheckboxField.tsx'
import { RichText } from '../RichText.tsx'

export interface ChoiceGroupProps {
  /** The key of a text. */
  title: TextKey
  options: readonly OptionItem[]
}

interface Props extends ChoiceGroupProps {
  isTicked: (key: string) => boolean
  onTick: (key: string, isTicked: boolean) => void
}

/** Small boxes below each other, under a title. */
export const ChoiceGroup = ({ title, options, isTicked, onTick }: Props) => (
  <View style={styles.group}>
    <RichText bold size={14} textKey={title} />
    {options.map(option => (
      <CheckboxField
        key={option.key}
        name={option.key}
        label={label(option.label)}
        checked={isTicked(option.key)}
        handleChange={onTick}
        iconRight={false}
        extraSmall
        hideDivider
      />
    ))}
  </View>
)

const styles = StyleSheet.create({ group: { flex: 1 } })
