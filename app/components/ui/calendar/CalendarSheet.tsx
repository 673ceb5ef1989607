import { useState } from 'react'
import { handleHaptic } from '../../../device/appearance/haptic'
import { dayOf } from '../../../domain/time/calendar.ts'
import { dateTime } from '../../../domain/time/dateTime.ts'
import { t } from '../../../i18n/t.ts'
import { useClock } from '../hooks/useClock.ts'
import { BottomSheet, type BottomSheetHandle } from '../sheets/BottomSheet.tsx'
import { CalendarBar } from './CalendarBar.tsx'
import { CalendarMonths, firstMonths } from './CalendarMonths.tsx'
import { CalendarTime } from './CalendarTime.tsx'

interface Props {
  sheet: React.RefObject<BottomSheetHandle | null>
  /** Gets the chosen time as ISO-8601 text, in UTC. */
  onConfirm: (date: string) => void
}

/** A day, then its hour and minutes, in the time of the device. It opens again as it was left. */
export const CalendarSheet = ({ sheet, onConfirm }: Props) => {
  const today = useClock(now => dayOf(now).valueOf())
  const [chosen, setChosen] = useState<{ day: number; hour?: number }>()
  const [months, setMonths] = useState(firstMonths)
  // Midnight may pass while it is open.
  const left = chosen && chosen.day >= today ? chosen : undefined
  const day = left && dateTime(left.day)
  const close = () => sheet.current?.close()
  const clear = () => setChosen(undefined)

  return (
    <BottomSheet
      ref={sheet}
      aria-label={t('screen:calendar:RentalDay')}
      top={100}
      bar={<CalendarBar day={day} close={close} clear={clear} />}
    >
      {day ? (
        <CalendarTime
          day={day}
          hour={left.hour}
          setHour={hour => setChosen({ ...left, hour })}
          onConfirm={date => {
            onConfirm(date)
            close()
          }}
        />
      ) : (
        <CalendarMonths
          today={today}
          count={months}
          setCount={setMonths}
          mostMonths={5}
          choose={day => {
            handleHaptic()
            setChosen({ day })
          }}
        />
      )}
    </BottomSheet>
  )
}
