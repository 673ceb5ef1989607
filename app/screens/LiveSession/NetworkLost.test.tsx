import { act, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { NetworkLost } from './NetworkLost.tsx'

test('a lost network is lamented until it is back or somebody has read it', () => {
  const network = vi.spyOn(navigator, 'onLine', 'get')
  const set = (isConnected: boolean) => {
    network.mockReturnValue(isConnected)
    act(() => void window.dispatchEvent(new Event(isConnected ? 'online' : 'offline')))
  }
  render(<NetworkLost />)
  const isSaid = () => screen.queryByRole('alert') !== null

  set(false)
  expect(isSaid()).toBe(true)
  set(true)
  expect(isSaid()).toBe(false)
  set(false)
  act(() => screen.getByRole('button', { name: 'OK' }).click())
  expect(isSaid()).toBe(false)
  set(true)
  set(false)
  expect(isSaid()).toBe(true)
})
