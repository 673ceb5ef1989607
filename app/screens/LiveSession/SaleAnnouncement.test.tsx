import { act, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { now } from '../../device/clock'
import { readEvent } from '../../domain/live/events.ts'
import { SaleAnnouncement } from './SaleAnnouncement.tsx'
import { testRoom } from './testRoom.tsx'

test('whoever listens hears how an auction stands, not each of its bids', async () => {
  vi.useFakeTimers()
  const { room, InRoom } = testRoom()
  const hear = (event: string, payload: object) =>
    act(() => {
      room.hear(readEvent(event, { listingId: 'a', ...payload })!)
      vi.advanceTimersByTime(100)
    })
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
  const plant = { title: 'Hoya', price: 2500, quantity: 1, isAuction: true }
  const bid = (displayName: string, bidAmount: number) =>
    hear('auctions', { type: 'bid', userId: displayName, displayName, bidAmount, bidTimestamp: now() })
  render(<SaleAnnouncement />, { wrapper: InRoom })

  await hear('listings', { ...plant, type: 'pin' })
  expect(screen.getByText('Soon auctioned: Hoya, from $25')).toBeTruthy()
  await pass(5000)
  await hear('listings', { ...plant, type: 'start-auction', finishedAt: now() + 30_000 })
  expect(screen.getByText('Bidding is open for Hoya, from $25')).toBeTruthy()
  for (const amount of [30, 31, 32, 33]) await bid('bob', amount)
  expect(screen.getByText('Bidding is open for Hoya, from $25')).toBeTruthy()
  await pass(4000)
  expect(screen.getByText('bob leads with $33')).toBeTruthy()
  await bid('ann', 40)
  await pass(20_000)
  expect(screen.getByText('You lead with $40. The auction ends in a moment.')).toBeTruthy()
  await pass(10_000)
  await hear('auctions', { type: 'end', userId: 'bob', displayName: 'bob', bidAmount: 41 })
  await pass(5000)
  expect(screen.getByText('bob has won')).toBeTruthy()
  // Her own victory is told elsewhere.
  await hear('auctions', { type: 'end', userId: 'ann', displayName: 'ann', bidAmount: 42 })
  await pass(5000)
  expect(screen.queryByText(/won/)).toBeNull()
  vi.useRealTimers()
})
