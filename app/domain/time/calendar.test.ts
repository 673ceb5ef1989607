import { afterEach, expect, test, vi } from 'vitest'
import { dayOf, timeOn, weeksOf } from './calendar.ts'
import { dateTime } from './dateTime.ts'

afterEach(() => void vi.unstubAllEnvs())

test.each([
  ['2026-02-01', 4, '1 2 3 4 5 6 7', '22 23 24 25 26 27 28'],
  ['2026-07-15', 5, '- - - 1 2 3 4', '26 27 28 29 30 31 -'],
  ['2026-08-31', 6, '- - - - - - 1', '30 31 - - - - -'],
])('the weeks of the month of %s', (month, rows, first, last) => {
  const weeks = weeksOf(dateTime(month)).map(week => week.map(day => day?.date() ?? '-').join(' '))
  expect([weeks.length, weeks[0], weeks.at(-1)]).toEqual([rows, first, last])
})

test.each([
  ['America/New_York', '2026-07-15', '2026-07-15T18:45:00.000Z'],
  ['America/New_York', '2026-01-15', '2026-01-15T19:45:00.000Z'],
  ['Pacific/Auckland', '2026-07-16', '2026-07-16T02:45:00.000Z'],
])('14:45 in %s on %s', (zone, date, time) => {
  vi.stubEnv('TZ', zone)
  expect(timeOn(dateTime(date), 14, 45).toISOString()).toBe(time)
  expect(dayOf(Date.parse(time)).valueOf()).toBe(dateTime(date).valueOf())
})
