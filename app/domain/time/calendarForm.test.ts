import { afterEach, expect, test, vi } from 'vitest'
import { calendarForm } from './calendarForm.ts'

afterEach(() => vi.unstubAllEnvs())

test.each([
  ['2026-12-31T02:00:00Z', 'Today at 9:00 PM'],
  ['2026-12-31T06:00:00Z', 'Tomorrow at 1:00 AM'],
  ['2026-12-30T04:00:00Z', 'Yesterday at 11:00 PM'],
  ['2027-01-03T01:00:00Z', 'Saturday at 8:00 PM'],
  ['2027-02-03T01:00:00Z', 'Feb 2, 8:00 PM'],
  ['2025-02-03T01:00:00Z', 'Feb 2, 2025'],
  [undefined, ''],
  ['soon', ''],
])('%s is %s', (date, text) => {
  vi.stubEnv('TZ', 'America/New_York')
  expect(calendarForm(date, Date.parse('2026-12-30T20:00:00-05:00'))).toBe(text)
})
