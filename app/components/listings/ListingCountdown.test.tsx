/*
 * Checks the countdown against a fixed clock: which units it shows, and that it turns to the
 * closed text without being rendered anew from outside.
 */
import { act, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { ListingCountdown } from './ListingCountdown.tsx'

afterEach(() => void vi.useRealTimers())

// From a day on the seconds are left out, so the 5 of the first case do not show.
test.each([
  ['2026-06-03T03:04:05Z', '2d3h4m'],
  ['2026-06-01T03:04:05Z', '3h4m5s'],
  ['2026-05-31T23:59:59Z', 'Closed'],
])('at the start of June 2026, an auction until %s shows %s', (endsAt, shown) => {
  vi.useFakeTimers({ now: Date.parse('2026-06-01T00:00:00Z') })
  const { container } = render(<ListingCountdown endsAt={endsAt} />)
  expect(container.textContent).toBe(shown)
})

test('it closes by itself', () => {
  vi.useFakeTimers({ now: Date.parse('2026-06-01T00:00:00Z') })
  render(<ListingCountdown endsAt="2026-06-01T00:00:01Z" />)
  expect(screen.queryByText('Closed')).toBeNull()
  act(() => void vi.advanceTimersByTime(2000))
  expect(screen.getByText('Closed')).toBeTruthy()
})
