/*
 * Checks that what is typed for a bid belongs to one pinned plant. The hook runs in a test room
 * under the real provider, and events heard by the room change the plant.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { readEvent } from '../../../domain/live/events.ts'
import { testRoom } from '../testRoom.tsx'
import { BidProvider, useBidding } from './BidProvider.tsx'

// Replaces the settings check by one that goes ahead immediately, so no payment settings are
// needed here.
vi.mock('../../../components/live/channel/UserPaymentSettingsProvider.tsx', () => ({
  useUserPaymentSettings: () => ({ withSettingsCheck: (act: () => void) => act() }),
}))

test('the sheet for a bid closes with its plant, and stays closed when that comes on screen again', async () => {
  const { room, InRoom } = testRoom()
  const { result } = renderHook(useBidding, {
    wrapper: ({ children }) => (
      <InRoom>
        <BidProvider>{children}</BidProvider>
      </InRoom>
    ),
  })
  // Puts a plant on screen the way the room does, by an event, then waits 100 ms of real time
  // inside act so that the updates it causes are applied before the next step.
  const pin = (listingId: string) =>
    act(async () => {
      room.hear(readEvent('listings', { type: 'pin', listingId, quantity: 1 })!)
      await new Promise(resolve => setTimeout(resolve, 100))
    })
  await pin('hoya')
  act(() => result.current.openCustomBidModal())
  act(() => result.current.type('30'))
  expect(result.current).toMatchObject({ typed: '30', customBidModal: true })
  // The second round matters most: the typed 30 was for hoya, and it must not come back when hoya
  // does after pothos.
  for (const plant of ['pothos', 'hoya']) {
    await pin(plant)
    expect(result.current).toMatchObject({ typed: '', customBidModal: false })
  }
})
