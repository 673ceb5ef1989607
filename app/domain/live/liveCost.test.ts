import { expect, test } from 'vitest'
import { getLiveCost } from './liveCost.ts'

const rate = { amount: '45.99' }
const parcel = { listingId: 'a', shippingCost: 45.99 }
const gift = { listingId: 'b', shippingCost: 0 }

test.each<[string, Partial<Parameters<typeof getLiveCost>[0]>, object | undefined]>([
  ['the first pays the chosen rate', {}, { shipping: 4599, total: 6599, rateAmount: '45.99' }],
  ['a small one comes along', { sold: [parcel] }, { shipping: 300, total: 2300, rateAmount: '3' }],
  ['also with one whose shipping nobody knows yet', { sold: [{ listingId: 'a' }] }, { total: 2300 }],
  ['a large one does not', { sold: [parcel], shippingSize: 'large' }, { total: 6599 }],
  ['nor one in a box of its own', { sold: [parcel], shippingSize: undefined }, { total: 6599 }],
  ['nor with what the host sent on their own account', { sold: [gift] }, { total: 6599 }],
  ['the host pays the carrier', { ownPlatformShipping: true }, { shipping: 0, total: 2000, rateAmount: '45.99' }],
  ['the host brings it', { ownShipping: true, rate: undefined }, { total: 2000, rateAmount: '0' }],
  ['no rate is chosen', { rate: undefined }, undefined],
])('a plant of a live show: %s', (_, facts, cost) => {
  const found = getLiveCost({ price: 2000, shippingSize: 'small', sold: [], rate, ...facts })
  if (cost) expect(found).toMatchObject(cost)
  else expect(found).toBeUndefined()
})
