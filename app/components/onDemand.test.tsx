import { render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { Meanwhile, onDemand, prepareLikely } from './onDemand.tsx'

const pageOf = (text: string) => vi.fn(async () => () => <p>{text}</p>)

test('a likely screen is there when it is opened; any other is fetched then', async () => {
  vi.useFakeTimers()
  const load = { likely: pageOf('A plant'), other: pageOf('A map') }
  const Likely = onDemand(load.likely, { isLikely: true })
  const Other = onDemand(load.other)
  prepareLikely()
  expect(load.likely).not.toHaveBeenCalled()
  await vi.runAllTimersAsync()
  vi.useRealTimers()

  render(
    <Meanwhile value="…">
      <Likely />
      <Other />
    </Meanwhile>,
  )
  expect(document.body.textContent).toBe('A plant…')
  await screen.findByText('A map')
  expect([load.likely.mock.calls.length, load.other.mock.calls.length]).toEqual([1, 1])
})
