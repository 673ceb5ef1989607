import { timeOn } from './calendar.ts'
import { type DateTime, dateTime, dateTimeInUserZone } from './dateTime.ts'

/** The user's own time, if that is on the given day. */
const nowOn = (day: DateTime, now: number) => {
  const time = dateTimeInUserZone(now)
  return time.format('YYYYMMDD') === day.format('YYYYMMDD') ? time : undefined
}

/** The hours that are left of a day, the running one included. `now` is in epoch milliseconds. */
export const getHoursOptions = (day: DateTime, now: number) => {
  const first = nowOn(day, now)?.hour() ?? 0
  return (
    Array.from({ length: 24 - first }, (_, index) => first + index)
      // In spring there is a day that skips one.
      .filter(hour => timeOn(day, hour).getHours() === hour)
      .map(value => ({ label: dateTime(0).hour(value).format('h a'), value }))
  )
}

/** Every fifth minute of an hour; of the running hour those at least five minutes ahead. */
export const getMinutesOptions = (day: DateTime, hour = 0, now: number) => {
  const time = nowOn(day, now)
  const past = time?.hour() === hour ? time.minute() + 4 : -1
  return Array.from({ length: 12 }, (_, index) => index * 5)
    .filter(minute => minute > past)
    .map(value => ({ label: String(value).padStart(2, '0'), value }))
}
