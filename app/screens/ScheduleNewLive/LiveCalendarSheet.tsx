import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CalendarBar } from '../../components/ui/calendar/CalendarBar.tsx'
import { CalendarFooter } from '../../components/ui/calendar/CalendarFooter.tsx'
import { CalendarMonths, firstMonths } from '../../components/ui/calendar/CalendarMonths.tsx'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { BottomSheet, type BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { handleHaptic } from '../../device/appearance/haptic'
import { useDialogFocus } from '../../device/input/dialogFocus'
import { type ShowSpan, withHour } from '../../domain/live/showHours.ts'
import { dayOf, timeOn } from '../../domain/time/calendar.ts'
import { type DateTime, dateTime } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import { HourPicker } from './HourPicker.tsx'

interface Props {
  sheet: React.RefObject<BottomSheetHandle | null>
  /** Gets the start as ISO-8601 text, in UTC. */
  onConfirm: (date: string) => void
}

/** The day and the hour of a show, in the time of its host. It opens again as it was left. */
export const LiveCalendarSheet = ({ sheet, onConfirm }: Props) => {
  const today = useClock(now => dayOf(now).valueOf())
  const [months, setMonths] = useState(firstMonths)
  const [chosen, setChosen] = useState<{ day: number; span?: ShowSpan }>()
  // Midnight may pass while it is open.
  const left = chosen && chosen.day >= today ? chosen : undefined
  const day = left && dateTime(left.day)
  const span = left?.span
  const close = () => sheet.current?.close()
  const choose = (hour: number) => {
    if (!left || (span?.start === hour && span.end === undefined)) return
    handleHaptic()
    setChosen({ ...left, span: withHour(span, hour) })
  }
  const note = t('screen:live:ScheduleTerms')

  return (
    <BottomSheet
      ref={sheet}
      aria-label={t('screen:calendar:RentalDay')}
      top={100}
      bar={
        <CalendarBar day={day} close={close} clear={() => setChosen(undefined)}>
          {day && <ChosenDay day={day} />}
        </CalendarBar>
      }
    >
      {day ? (
        <>
          <HourPicker key={left.day} day={day} span={span} choose={choose} />
          <CalendarFooter
            note={note}
            title={t('screen:live:Schedule')}
            disabled={!span}
            onPress={() => {
              if (span) onConfirm(timeOn(day, span.start).toISOString())
              close()
            }}
          />
        </>
      ) : (
        <CalendarMonths
          today={today}
          count={months}
          setCount={setMonths}
          mostMonths={9}
          note={note}
          choose={day => {
            handleHaptic()
            setChosen({ day })
          }}
        />
      )}
    </BottomSheet>
  )
}

/** Whoever has chosen it by a key or a screen reader goes on here. */
const ChosenDay = ({ day }: { day: DateTime }) => (
  <View ref={useDialogFocus()} role="heading" aria-level={2} style={styles.day}>
    <AppText size={14}>{day.format('dddd')}</AppText>
    <AppText bold size={20} color={materialTheme.COLORS.PRIMARY}>
      {day.format('MMMM DD')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({ day: { flexShrink: 1, paddingVertical: BASE / 2 } })
