import { memoField } from '../ui/form/memoField.ts'
import { ChoiceGroup, type ChoiceGroupProps } from './ChoiceGroup.tsx'

interface Props extends ChoiceGroupProps {
  name: string
  /** The key of what is chosen. */
  value?: string
  onChangeValue: (name: string, value?: string) => void
}

/** One of several or none: another tap takes a choice back. */
export const SingleChoiceCheckboxGroup = memoField(({ name, value, onChangeValue, ...group }: Props) => (
  <ChoiceGroup
    {...group}
    isTicked={key => key === value}
    onTick={(key, isTicked) => onChangeValue(name, isTicked ? key : undefined)}
  />
))
