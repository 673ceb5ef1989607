import { dayOf, timeOn } from '../time/calendar.ts'
import type { DateTime } from '../time/dateTime.ts'

/** An hour in which a show can begin. From 24 on it lies in the next morning. */
export interface ShowHour {
  readonly hour: number
  readonly label: string
  /** The same in full, for whoever hears it. */
  readonly name: string
  /** Most people watch then. */
  readonly isPrimeTime: boolean
}

const firstHour = 9
const hoursADay = 24
/** In UTC: from seven in the evening to four in the morning, wherever the host is. */
const primeTime = { from: 19, to: 28 }

const isPrimeTime = (day: DateTime, hour: number) => {
  const start = timeOn(day, hour).getTime()
  return start >= day.add(primeTime.from, 'hour').valueOf() && start <= day.add(primeTime.to, 'hour').valueOf()
}

/** Of today also those that are still to come: the evening before, to whose night they belong, has passed. */
const firstHourOf = (day: DateTime, now: number) =>
  dayOf(now).isSame(day) ? Math.min(firstHour, new Date(now).getHours() + 1) : firstHour

/** From nine in the morning of a day to eight of the next one, on the host's own clock. */
export const showHoursOf = (day: DateTime, now: number): readonly ShowHour[] =>
  Array.from({ length: firstHour + hoursADay }, (_, hour) => hour)
    .slice(firstHourOf(day, now))
    // In spring there is a night that skips one.
    .filter(hour => timeOn(day, hour).getHours() === hour % hoursADay)
    .map(hour => {
      const isMorning = hour % hoursADay < 12
      const count = hour % 12 || 12
      return {
        hour,
        label: `${count}${isMorning ? 'a' : 'p'}`,
        name: `${count} ${isMorning ? 'AM' : 'PM'}`,
        isPrimeTime: isPrimeTime(day, hour),
      }
    })

/** When a show begins, and about when it ends. */
export interface ShowSpan {
  readonly start: number
  readonly end?: number
}

/** A later hour is the end; any other one begins anew. */
export const withHour = (span: ShowSpan | undefined, hour: number): ShowSpan =>
  span && hour > (span.end ?? span.start) ? { start: span.start, end: hour } : { start: hour }
