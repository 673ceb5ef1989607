import { formatFullDate } from '../../../domain/time/dateTime.ts'
import { Icon } from '../Icon.tsx'
import { materialTheme } from '../theme.ts'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { memoField } from './memoField.ts'
import { PickerRow } from './PickerRow.tsx'

const { COLORS } = materialTheme

interface Props extends FieldProps {
  label: string
  value?: string | Date | null
  /** The screen shows its own calendar and writes the date into the form. */
  handleOpenDatePicker?: () => void
}

/** Shows a date in the time of the device. */
export const DatePickerField = memoField((props: Props) => {
  const { label, value, placeholder, error, small, disabled = false, handleOpenDatePicker } = props
  return (
    <FieldFrame label={label} error={error} small={small}>
      <PickerRow
        value={formatFullDate(value) || undefined}
        placeholder={placeholder}
        icon={<Icon family="Entypo" name="calendar" size={20} color={disabled ? COLORS.MUTED : COLORS.TRUE_BLACK} />}
        small={small}
        disabled={disabled}
        onPress={() => handleOpenDatePicker?.()}
      />
    </FieldFrame>
  )
})
