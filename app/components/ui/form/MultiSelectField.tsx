/*
 * Shows the picked values as one line of text and opens a search screen to change them. The field
 * keeps no selection of its own: the ids come in as props, go to the screen when the row is
 * pressed, and come back through the form's callback under the field's name.
 */
import { label as textOf } from '../../../i18n/t.ts'
import type { MultiChoice } from '../../../navigation/routes.ts'
import { openWith } from '../../../navigation/service.ts'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { memoField } from './memoField.ts'
import { PickerRow } from './PickerRow.tsx'

interface Props extends FieldProps {
  items: readonly MultiChoice[]
  /** Their ids. */
  selectedValues?: readonly string[]
  onChangeSelectedValue: (name: string, ids: string[]) => void
  searchPlaceholder?: string
  /** In place of the chevron. */
  icon?: React.ReactNode
}

/** Opens a screen to pick several values from a long list. */
export const MultiSelectField = memoField((props: Props) => {
  const { name, label, error, small, disabled, placeholder, icon, items, searchPlaceholder } = props
  const { selectedValues = [], onChangeSelectedValue } = props

  const open = () =>
    openWith('MultiSelectWithSearch', {
      items,
      selectedItemIds: selectedValues,
      handleSetSelectedItems: ids => onChangeSelectedValue(name, ids),
      searchPlaceholder,
      title: label,
    })
  // The names follow the order of `items`, not the order of picking, and an id that is in no item
  // shows nothing. With none left the joined text is empty and becomes undefined, which lets the
  // placeholder through.
  const chosen = items.filter(({ id }) => selectedValues.includes(id)).map(({ item }) => textOf(item))

  return (
    <FieldFrame label={label} error={error} small={small}>
      <PickerRow
        value={chosen.join(', ') || undefined}
        placeholder={placeholder}
        icon={!disabled && icon}
        small={small}
        disabled={disabled}
        onPress={open}
      />
    </FieldFrame>
  )
})
