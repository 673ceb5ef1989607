import { t } from '../../i18n/t.ts'
import { BottomSheet, type BottomSheetHandle } from '../BottomSheet.tsx'
import { SheetBar } from '../SheetBar.tsx'

interface Props {
  sheet: React.RefObject<BottomSheetHandle | null>
  /** Gets the chosen time as ISO-8601 text, in UTC. */
  onConfirm: (date: string) => void
}

/** A day, then its hour and minutes, in the time of the device. */
export const CalendarSheet = ({ sheet }: Props) => {
  const title = t('screen:calendar:RentalDay')
  return (
    <BottomSheet
      ref={sheet}
      aria-label={title}
      top={100}
      bar={<SheetBar title={title} onClose={() => sheet.current?.close()} />}
    >
      {null}
    </BottomSheet>
  )
}
