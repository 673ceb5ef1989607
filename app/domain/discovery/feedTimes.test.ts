/*
 * Checks that feed notifications keep their local hour across clock changes, comparing the results
 * in UTC.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { feedTimes } from './feedTimes.ts'

afterEach(() => vi.unstubAllEnvs())

test.each([
  ['Europe/Berlin', '2026-03-23T09:40', ['2026-03-27T10:00', '2026-03-31T11:00', '2026-04-04T15:00']],
  ['America/New_York', '2026-10-26T23:59', ['2026-10-30T15:00', '2026-11-03T18:00', '2026-11-07T22:00']],
  ['Asia/Kolkata', '2026-12-28T00:10', ['2027-01-01T05:30', '2027-01-05T07:30', '2027-01-09T11:30']],
])('in %s, from %s on, they come at 11, 13 and 17 h, four days apart', (zone, start, expected) => {
  // The zone must be set before the start is parsed, since a time without an offset is read as
  // local.
  vi.stubEnv('TZ', zone)
  const times = feedTimes([11, 13, 17], new Date(start).getTime())
  expect(times.map(at => new Date(at).toISOString().slice(0, 16))).toEqual(expected)
})
