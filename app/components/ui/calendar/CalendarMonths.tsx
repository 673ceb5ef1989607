import { ScrollView, StyleSheet, View } from 'react-native'
import { dateTime } from '../../../domain/time/dateTime.ts'
import { t } from '../../../i18n/t.ts'
import { Button } from '../Button.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE } from '../theme.ts'
import { CalendarFooter } from './CalendarFooter.tsx'
import { CalendarMonth } from './CalendarMonth.tsx'

interface Props {
  /** A day, as milliseconds. */
  today: number
  /** How many months are shown: `firstMonths`, and whatever somebody has added. */
  count: number
  setCount: (count: number) => void
  mostMonths: number
  /** Below them, as `CalendarFooter` shows it. */
  note?: string
  choose: (day: number) => void
}

export const firstMonths = 3
const dayHeadings = ['S', 'M', 'T', 'W', 'T', 'F', 'S']

/** The days of this month and the next ones. */
export const CalendarMonths = ({ today, count, setCount, mostMonths, note, choose }: Props) => {
  const first = dateTime(today).startOf('month')
  return (
    <>
      <View aria-hidden style={styles.headings}>
        {dayHeadings.map((heading, weekday) => (
          <AppText key={weekday} center muted style={styles.heading}>
            {heading}
          </AppText>
        ))}
      </View>
      <ScrollView style={styles.months}>
        {Array.from({ length: count }, (_, place) => {
          const month = first.add(place, 'month').valueOf()
          return <CalendarMonth key={month} month={month} today={today} choose={choose} />
        })}
        {count < mostMonths && (
          <Button clear title={t('screen:calendar:ShowMore')} onPress={() => setCount(count + firstMonths)} />
        )}
      </ScrollView>
      <CalendarFooter disabled note={note} title={t('screen:calendar:DefaultSelectDayPlaceholder')} />
    </>
  )
}

const styles = StyleSheet.create({
  headings: { flexDirection: 'row', paddingHorizontal: BASE / 2 },
  heading: { flex: 1 },
  months: { flex: 1, paddingHorizontal: BASE / 2 },
})
