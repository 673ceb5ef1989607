import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { keepTrying } from './keepTrying'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const minutes = (count: number) => vi.advanceTimersByTimeAsync(count * 60_000)
async function show(isHidden: boolean) {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
  document.dispatchEvent(new Event('visibilitychange'))
  await minutes(0)
}

test('tries come less and less often, at most about once a minute, and end with the first success', async () => {
  const times: number[] = []
  const done = keepTrying(async () => {
    times.push(Date.now())
    if (times.length < 9) throw new Error('down')
    return 'there'
  })
  await minutes(10)
  const pauses = times.slice(1).map((time, i) => (time - times[i]!) / 1000)
  for (const [i, expected] of [2, 4, 8, 16, 32, 60, 60, 60].entries())
    expect(Math.abs(pauses[i]! / expected - 1)).toBeLessThan(0.26)
  expect(await done).toBe('there')
})

test('in the background it rests; a return and a new connection bring the next try at once', async () => {
  const work = vi.fn(() => Promise.reject(new Error('down')))
  void keepTrying(work)
  await show(true)
  await minutes(60)
  expect(work).toHaveBeenCalledTimes(1)
  await show(false)
  expect(work).toHaveBeenCalledTimes(2)
  window.dispatchEvent(new Event('online'))
  await minutes(0)
  expect(work).toHaveBeenCalledTimes(3)
})
