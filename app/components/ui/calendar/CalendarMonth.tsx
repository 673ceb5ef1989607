import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { weeksOf } from '../../../domain/time/calendar.ts'
import { dateTime } from '../../../domain/time/dateTime.ts'
import { memoField } from '../form/memoField.ts'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'

interface Props {
  /** Days, as milliseconds. */
  month: number
  today: number
  choose: (day: number) => void
}

/** The days of a month; those that have passed are struck out. */
export const CalendarMonth = memoField(({ month, today, choose }: Props) => {
  const { width } = useWindowDimensions()
  const ring = Math.floor(width / 11)
  const cell = [styles.cell, { height: Math.floor(width / 8) }]
  const round = [styles.ring, { width: ring, height: ring, borderRadius: ring / 2 }]
  return (
    <View style={styles.month}>
      <AppText bold role="heading" style={styles.title}>
        {dateTime(month).format('MMMM YYYY').toUpperCase()}
      </AppText>
      {weeksOf(dateTime(month)).map((week, row) => (
        <View key={row} style={styles.week}>
          {week.map((day, weekday) => {
            if (!day) return <View key={weekday} style={cell} />
            const isPast = day.valueOf() < today
            return (
              <Tap
                key={weekday}
                aria-label={day.format('dddd, MMMM D')}
                disabled={isPast}
                style={cell}
                onPress={() => choose(day.valueOf())}
              >
                <View style={[round, !isPast && styles.open]}>
                  <AppText size={Math.floor(width / 26)} muted={isPast} style={isPast && styles.past}>
                    {day.date()}
                  </AppText>
                </View>
              </Tap>
            )
          })}
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  month: { paddingTop: BASE },
  title: { paddingHorizontal: BASE / 2, paddingBottom: BASE / 2 },
  week: { flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', paddingTop: 4 },
  ring: { alignItems: 'center', justifyContent: 'center' },
  open: { borderWidth: 2, borderColor: materialTheme.COLORS.SECONDARY },
  past: { textDecorationLine: 'line-through' },
})
