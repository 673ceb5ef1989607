import { memoField } from '../ui/form/memoField.ts'
import { ChoiceGroup, type ChoiceGroupProps } from './ChoiceGroup.tsx'

interface Props extends ChoiceGroupProps {
  name: string
  /** The keys of what is ticked, in the order of the options. */
  value?: readonly string[]
  onChangeValue: (name: string, value: readonly string[]) => void
}

/** A plant has roots of one kind. */
const roots = ['aerial-roots', 'terrestrial-roots']

/** What else there is to say of a plant. */
export const AdditionalCheckboxGroup = memoField(({ name, value = [], onChangeValue, ...group }: Props) => (
  <ChoiceGroup
    {...group}
    isTicked={key => value.includes(key)}
    onTick={(key, isTicked) => {
      const stays = (other: string) => value.includes(other) && !(roots.includes(key) && roots.includes(other))
      const keys = group.options.map(option => option.key)
      onChangeValue(
        name,
        keys.filter(other => (other === key ? isTicked : stays(other))),
      )
    }}
  />
))
