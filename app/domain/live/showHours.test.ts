import { afterEach, expect, test, vi } from 'vitest'
import { timeOn } from '../time/calendar.ts'
import { dateTime } from '../time/dateTime.ts'
import { showHoursOf, type ShowSpan, withHour } from './showHours.ts'

afterEach(() => vi.unstubAllEnvs())

const labels = (zone: string, day: string) => {
  vi.stubEnv('TZ', zone)
  const hours = showHoursOf(dateTime(day), 0)
  const prime = hours.filter(({ isPrimeTime }) => isPrimeTime).map(({ label }) => label)
  return `${hours.length}: ${prime[0]} to ${prime.at(-1)}`
}

test.each([
  ['UTC', '2026-07-01', '24: 7p to 4a'],
  ['America/New_York', '2026-07-01', '24: 3p to 12a'],
  // Of the evening on which the year ends, and of a winter's.
  ['America/New_York', '2026-12-31', '24: 2p to 11p'],
  ['Europe/Paris', '2026-07-01', '24: 9p to 6a'],
  // The rest is later than a show can begin.
  ['Australia/Sydney', '2026-01-15', '24: 6a to 8a'],
  // At night the clocks go forward, and back.
  ['America/New_York', '2026-03-07', '23: 2p to 11p'],
  ['Europe/Paris', '2026-03-28', '23: 8p to 6a'],
  ['Europe/Paris', '2026-10-24', '24: 9p to 5a'],
])('in %s people watch most, on %s: %s', (zone, day, expected) => {
  expect(labels(zone, day)).toBe(expected)
})

test('a show after midnight begins on the next day, be it in another year', () => {
  vi.stubEnv('TZ', 'America/New_York')
  const [hour] = showHoursOf(dateTime('2026-12-31'), 0).filter(({ label }) => label === '1a')
  expect(timeOn(dateTime('2026-12-31'), hour!.hour).toISOString()).toBe('2027-01-01T06:00:00.000Z')
})

test.each([
  ['2026-07-01T05:30:00Z', '6a', 27],
  ['2026-07-01T08:30:00Z', '9a', 24],
  ['2026-07-01T18:00:00Z', '9a', 24],
  ['2026-06-30T05:30:00Z', '9a', 24],
])('who plans a show at %s can begin from %s', (now, label, count) => {
  vi.stubEnv('TZ', 'UTC')
  const hours = showHoursOf(dateTime('2026-07-01'), Date.parse(now))
  expect([hours[0]?.label, hours.length]).toEqual([label, count])
})

test('a later hour ends the show, any other begins it anew', () => {
  const after = (...hours: number[]) => hours.reduce<ShowSpan | undefined>(withHour, undefined)
  expect(after(9, 12)).toEqual({ start: 9, end: 12 })
  expect(after(9, 12, 14)).toEqual({ start: 9, end: 14 })
  expect(after(9, 12, 10)).toEqual({ start: 10 })
  expect(after(12, 9)).toEqual({ start: 9 })
  expect(after(9, 9)).toEqual({ start: 9 })
})
