import { expect, test } from 'vitest'
import { getLiveCost, getShippingPaid } from './liveCost.ts'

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

test.each<[string, Parameters<typeof getShippingPaid>[0], ReturnType<typeof getShippingPaid>]>([
  ['nothing', [], { extra: 0, total: 0 }],
  ['one plant', [{ shippingCost: 12 }], { extra: 0, total: 1200 }],
  ['a gift, then two plants', [gift, { shippingCost: 12.5 }, { shippingCost: 3 }], { extra: 300, total: 1550 }],
])('what came on top of the first parcel of a show: %s', (_, sold, paid) => expect(getShippingPaid(sold)).toEqual(paid))
