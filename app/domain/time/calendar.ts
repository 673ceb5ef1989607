import { type DateTime, dateTime, dateTimeInUserZone } from './dateTime.ts'

/** A day of the calendar is midnight in UTC, which skips no hour and repeats none. Here: the one on the user's wall. */
export const dayOf = (time: number) => dateTime(dateTimeInUserZone(time).format('YYYY-MM-DD'))

/** The days of a month in rows from Sunday to Saturday, with gaps before the first and after the last. */
export function weeksOf(month: DateTime) {
  const first = month.startOf('month')
  const rows = Math.ceil((first.day() + first.daysInMonth()) / 7)
  return Array.from({ length: rows }, (_, row) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = first.add(row * 7 + weekday - first.day(), 'day')
      return day.isSame(first, 'month') ? day : undefined
    }),
  )
}

/** A time of such a day on the user's clock. */
export const timeOn = (day: DateTime, hour: number, minute = 0) =>
  new Date(day.year(), day.month(), day.date(), hour, minute)
