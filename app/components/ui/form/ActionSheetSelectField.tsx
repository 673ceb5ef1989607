import { useRef } from 'react'
import { label as textOf } from '../../../i18n/t.ts'
import type { ActionSheetHandle } from '../sheets/ActionSheet.tsx'
import { ActionSheetSelect } from './ActionSheetSelect.tsx'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { InfoButton } from './InfoButton.tsx'
import { memoField } from './memoField.ts'
import { PickerRow } from './PickerRow.tsx'

interface Props<Key> extends Pick<FieldProps, 'name' | 'placeholder' | 'error'> {
  label: string
  sizeLabel?: number
  items: readonly { readonly key: Key; readonly label: string }[]
  selectedValue?: Key
  onChangeSelectedValue: (name: string, key: Key) => void
  /** In place of the chevron. */
  icon?: React.ReactNode
  handleSeeInformation?: () => void
}

/** One of a few things to choose from. */
export const ActionSheetSelectField = memoField(<Key,>(props: Props<Key>) => {
  const { name, label, sizeLabel, items, selectedValue, onChangeSelectedValue, handleSeeInformation } = props
  const sheet = useRef<ActionSheetHandle>(null)
  const options = items.map(({ key, label }) => ({ label: textOf(label), value: key }))

  return (
    <FieldFrame
      label={label}
      labelSize={sizeLabel}
      error={props.error}
      aside={handleSeeInformation && <InfoButton label={label} onPress={handleSeeInformation} />}
    >
      <PickerRow
        value={options.find(({ value }) => value === selectedValue)?.label}
        placeholder={props.placeholder}
        icon={props.icon}
        onPress={() => sheet.current?.show()}
      />
      <ActionSheetSelect
        name={name}
        label={label}
        items={options}
        actionsheetRef={sheet}
        onChangeSelectedValue={onChangeSelectedValue}
      />
    </FieldFrame>
  )
})
