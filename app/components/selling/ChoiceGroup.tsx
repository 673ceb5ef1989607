import { StyleSheet, View } from 'react-native'
import type { OptionItem } from '../../domain/listings/catalogue.ts'
import { runs } from '../../i18n/runs.ts'
import { label, type TextKey } from '../../i18n/t.ts'
import { CheckboxField } from '../ui/form/CheckboxField.tsx'
import { RichText } from '../ui/text/RichText.tsx'
import { BASE } from '../ui/theme.ts'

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
  <View role="group" aria-label={wordsOf(title)} style={styles.group}>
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
        containerCheckBox={noMargin}
      />
    ))}
  </View>
)

const wordsOf = (title: TextKey) =>
  runs(label(title))
    .map(({ text }) => text)
    .join('')

const noMargin = {}
const styles = StyleSheet.create({ group: { flexShrink: 1, marginBottom: BASE } })
