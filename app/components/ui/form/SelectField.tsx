/*
 * Shows one chosen value and opens a search screen to change it. The form owns the value and gets
 * the new one through its callback, under the field's name. What it gets is either the item's key
 * or its label, so the shown text is looked up by key first and otherwise made from the value
 * itself.
 */
import { isNilOrEmpty } from '../../../domain/empty.ts'
import { formatLabel } from '../../../domain/text.ts'
import { label as textOf } from '../../../i18n/t.ts'
import type { Choice, Handed } from '../../../navigation/routes.ts'
import { openWith } from '../../../navigation/service.ts'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { memoField } from './memoField.ts'
import { PickerRow } from './PickerRow.tsx'

/**
 * Passed on to the search screen as they are; taking their types from its route keeps the two in
 * step.
 */
type Options = Pick<Handed['SelectWithSearch'], 'searchPlaceholder' | 'dontShowSearch' | 'canSetAsNewValue'>

export interface SelectFieldProps<Key> extends FieldProps, Options {
  items: readonly Choice<Key>[]
  selectedValue?: Key | string | null
  onChangeSelectedValue: (name: string, value: Key | string) => void
  /** In place of the chevron. */
  icon?: React.ReactNode
  /** The form keeps the label of what was chosen, not its key. */
  shouldBeFormatted?: boolean
}

/** Opens a screen to pick one value from a long list. */
export const SelectField = memoField(<Key,>(props: SelectFieldProps<Key>) => {
  const { name, label, error, small, disabled, placeholder, icon, items, selectedValue, shouldBeFormatted } = props
  const { onChangeSelectedValue, searchPlaceholder, dontShowSearch, canSetAsNewValue } = props

  const open = () =>
    openWith('SelectWithSearch', {
      items,
      selectedItemId: selectedValue,
      // The label is reported as it stands in the item, before any translation: an item labelled
      // with a text key gives the form that key.
      handleSetSelectedItem: (key: Key, item) => onChangeSelectedValue(name, shouldBeFormatted ? item.label : key),
      searchPlaceholder,
      dontShowSearch,
      canSetAsNewValue,
      title: label,
    })

  // A disabled row gets `false` for its icon and shows none. Otherwise a missing icon stays
  // undefined, which makes the row draw its chevron.
  return (
    <FieldFrame label={label} error={error} small={small}>
      <PickerRow
        value={shownValue(items, selectedValue)}
        placeholder={placeholder}
        icon={!disabled && icon}
        small={small}
        disabled={disabled}
        onPress={open}
      />
    </FieldFrame>
  )
})

const shownValue = <Key,>(items: readonly Choice<Key>[], value: Key | string | null | undefined) => {
  // Undefined, not an empty text, is what makes the row show its placeholder.
  if (isNilOrEmpty(value)) return undefined
  // A value that was typed in is in no list.
  return textOf(items.find(({ key }) => key === value)?.label) || formatLabel(String(value))
}
