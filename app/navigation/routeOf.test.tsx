import { act, cleanup, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { afterEach, expect, test, vi } from 'vitest'
import { onDemand } from '../components/ui/page/onDemand.tsx'
import { createAppStore } from '../store/store.ts'
import { routeOf } from './routeOf.tsx'

afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('a screen that loads when it is opened has its way back at once, and survives a lost connection', async () => {
  vi.useFakeTimers()
  const load = vi.fn(async () => () => <Text>The room</Text>)
  load.mockRejectedValueOnce(new Error('offline'))
  const Route = routeOf({ screen: onDemand(load) }, 'close')
  await act(async () => {
    render(
      <Provider store={createAppStore([], {}, () => {})}>
        <Route />
      </Provider>,
    )
  })
  expect(screen.getByRole('button', { name: 'Close' })).toBeTruthy()
  expect(screen.queryByText('The room')).toBeNull()

  await act(() => vi.advanceTimersByTimeAsync(3000))
  expect(screen.getByText('The room')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
})
