import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import type { BottomSheetHandle } from '../sheets/BottomSheet.tsx'
import { CalendarSheet } from './CalendarSheet.tsx'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test('a time of the device, five minutes ahead at least; what passes meanwhile is no longer chosen', async () => {
  vi.stubEnv('TZ', 'America/New_York')
  vi.useFakeTimers({ now: Date.parse('2026-12-31T23:41:00-05:00'), shouldAdvanceTime: true })
  const sheet = createRef<BottomSheetHandle>()
  const onConfirm = vi.fn<(date: string) => void>()
  render(<CalendarSheet sheet={sheet} onConfirm={onConfirm} />)
  const press = async (name: string | RegExp) => fireEvent.click(await screen.findByRole('button', { name }))
  const isOpen = (name: string) => screen.getByRole('button', { name }).getAttribute('aria-disabled') !== 'true'

  act(() => sheet.current!.open())
  expect(isOpen('Wednesday, December 30')).toBe(false)
  await press('Thursday, December 31')
  await press(/^Hour/)
  await press('11 pm')
  await press(/^Minutes/)
  expect(screen.queryByRole('button', { name: '45' })).toBeNull()
  await press('50')
  expect(await screen.findByRole('button', { name: 'Thu, Dec 31, 2026 11:50 PM' })).toBeDefined()

  // Ten minutes later the minutes are gone, at midnight the day is.
  act(() => vi.setSystemTime(Date.parse('2026-12-31T23:51:00-05:00')))
  await screen.findByRole('button', { name: 'Please select hour & minutes' })
  act(() => vi.setSystemTime(Date.parse('2027-01-01T00:01:00-05:00')))
  await screen.findByRole('button', { name: 'Please select a day' })
  await press('Friday, January 1')
  await press(/^Hour/)
  await press('2 am')
  await press(/^Minutes/)
  await press('05')
  await press('Fri, Jan 1, 2027 2:05 AM')
  expect(onConfirm.mock.calls).toEqual([['2027-01-01T07:05:00.000Z']])
})
