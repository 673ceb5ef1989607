import { afterEach, expect, test, vi } from 'vitest'
import { correctClock, now } from './clock.ts'

afterEach(() => void vi.useRealTimers())

test('the clock follows the backend, and an answer that took long does not set it back', () => {
  const start = Date.parse('2027-01-02T10:00:00Z')
  vi.useFakeTimers({ now: start })
  const hear = (written: number, sentAt: number) => correctClock(new Date(written).toUTCString(), sentAt)
  const ahead = () => now() - Date.now()

  vi.advanceTimersByTime(8000)
  hear(start, start)
  expect(ahead()).toBe(0)

  hear(Date.now() + 60_000, Date.now())
  expect(ahead()).toBe(60_000)
  const sentAt = Date.now()
  vi.advanceTimersByTime(8000)
  hear(sentAt + 60_000, sentAt)
  expect(ahead()).toBe(60_000)
  // The device was set right.
  hear(Date.now(), Date.now())
  expect(ahead()).toBe(0)
})
