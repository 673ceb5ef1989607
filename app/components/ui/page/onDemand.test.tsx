import { act, cleanup, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { reportError } from '../../../device/monitoring/crash'
import { Meanwhile, onDemand, prepareLikely, type StandIn } from './onDemand.tsx'

vi.mock('../../../device/monitoring/crash', () => ({ reportError: vi.fn() }))
// Also puts the real clock back when a test fails halfway, so the next one does not start with a
// stopped one.
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

/**
 * A loader that resolves to a component, as a real one would, and not to an element.
 */
const pageOf = (text: string) => vi.fn(async () => () => <p>{text}</p>)
const dots: StandIn = failure => failure ?? '…'

test('a likely screen is there when it is opened; any other is fetched then', async () => {
  vi.useFakeTimers()
  const load = { likely: pageOf('A plant'), other: pageOf('A map') }
  const Likely = onDemand(load.likely, { isLikely: true })
  const Other = onDemand(load.other)
  prepareLikely()
  // `prepareLikely` only sets a timer, so nothing is fetched yet.
  expect(load.likely).not.toHaveBeenCalled()
  await vi.runAllTimersAsync()
  // `findByText` below waits by the clock, so the real one has to run again.
  vi.useRealTimers()

  render(
    <Meanwhile value={dots}>
      <Likely />
      <Other />
    </Meanwhile>,
  )
  expect(document.body.textContent).toBe('A plant…')
  await screen.findByText('A map')
  expect([load.likely.mock.calls.length, load.other.mock.calls.length]).toEqual([1, 1])
})

test('a screen that cannot be had says so after a few tries, and can be asked for again', async () => {
  vi.useFakeTimers()
  const load = pageOf('A map')
  // Five failures for four tries: one is left over for the second round, which therefore has to
  // try again by itself before it gets the map.
  for (let i = 0; i < 5; i++) load.mockRejectedValueOnce(new Error('No such leaf'))
  const Map = onDemand(load)
  // A minute is more than the waits of one round take; `act` lets React draw what comes of them.
  const later = () => act(() => vi.advanceTimersByTimeAsync(60_000))
  render(
    <Meanwhile value={dots}>
      <Map />
    </Meanwhile>,
  )
  expect(document.body.textContent).toBe('…')
  await later()
  expect(load).toHaveBeenCalledTimes(4)
  // One report for the whole round, not one for each try.
  expect(vi.mocked(reportError).mock.calls).toEqual([[new Error('No such leaf')]])

  screen.getByRole('button', { name: 'Try again' }).click()
  await later()
  expect(document.body.textContent).toBe('A map')
})
