import { expect, test } from 'vitest'
import { payListingFailed } from '../../../store/live/purchase.ts'
import { selectLivePrice } from '../../../store/live/purchaseSelectors.ts'
import { createAppStore } from '../../../store/store.ts'
import { showPlantOf } from './useShowPlant.ts'

test("a price that stopped a purchase is not held against the host's shop, whose listings are read anew", () => {
  const store = createAppStore([], {}, () => {})
  store.dispatch(payListingFailed('show', null, { listingId: 'fig', total: 6000, shipping: 1000, at: Date.now() }))
  const price = { amount: 4000, currency: 'USD' }
  const listed = showPlantOf(undefined, { _id: 'fig', id: { uuid: 'fig' }, price, publicData: {}, metadata: {} })!
  expect(selectLivePrice('show', listed)(store.getState())).toBe(4000)
  const told = { type: 'add', listingId: 'fig', price: 4000, createdAt: 1 } as const
  expect(selectLivePrice('show', told)(store.getState())).toBe(5000)
})
