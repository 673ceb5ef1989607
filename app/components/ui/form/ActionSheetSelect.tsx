import { ActionSheet, type ActionSheetHandle } from '../sheets/ActionSheet.tsx'
import { memoField } from './memoField.ts'

interface Props<Value> {
  name: string
  /** Read to those who cannot see what the sheet belongs to. */
  label?: string
  items: readonly { readonly label: string; readonly value: Value }[]
  onChangeSelectedValue: (name: string, value: Value) => void
  /** Another control opens the sheet with its `show`. */
  actionsheetRef?: React.Ref<ActionSheetHandle>
}

/** Nothing but the sheet: what was chosen is shown elsewhere. */
export const ActionSheetSelect = memoField(<Value,>(props: Props<Value>) => {
  const { name, label, items, onChangeSelectedValue, actionsheetRef } = props
  const options = items.map(({ label, value }) => ({ label, onPress: () => onChangeSelectedValue(name, value) }))
  return <ActionSheet ref={actionsheetRef} aria-label={label} options={options} />
})
