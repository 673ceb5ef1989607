import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useSoldListing } from './useSoldListing.ts'

const phone = vi.hoisted(() => ({ isAsking: false }))
vi.mock('../../../device/alert', () => ({ isAsking: () => phone.isAsking }))

test('good news stays for as long as a question lies over it, and some seconds more', async () => {
  vi.useFakeTimers()
  const { result } = renderHook(useSoldListing)
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
  phone.isAsking = true
  act(() => result.current.openAuctionSuccessModal({ listingId: 'a', listingTitle: 'Hoya' }))
  await pass(60_000)
  phone.isAsking = false
  await pass(5000)
  expect(result.current.auctionSuccessModal).toBe(true)
  await pass(5000)
  expect(result.current.auctionSuccessModal).toBe(false)
  vi.useRealTimers()
})
