import { expect, test } from 'vitest'
import type { ListingData } from '../records/listingData.ts'
import type { MyUser } from '../records/records.ts'
import { applyFees, getBuyerPrice, getDomesticShippignFee, getIsIntlUser } from './buyerFee.ts'

const fees = { fixedFeeTier1: 3.99, fixedFeeTier2: 7, initialFee: 5 }
const usd = (amount: number) => ({ amount, currency: 'USD' })

test.each([
  [0, 0],
  [1000, 50],
  [1001, 399],
  [10_000, 399],
  [10_001, 700],
  [20_000, 700],
  [20_001, 1000.05],
  [25_050, 1252.5],
])('the fee on %i cents is %d', (amount, fee) => expect(getDomesticShippignFee(fees, usd(amount))).toBe(fee))

test('a price is the same object where nothing is added', () => {
  const price = usd(5000)
  expect(applyFees(fees, false)(price)).toEqual(usd(5399))
  expect(applyFees(fees, false, true)(price)).toBe(price)
  expect(applyFees(fees, true)(price)).toBe(price)
  expect(applyFees(undefined, false)(price)).toBe(price)
  expect(applyFees({} as typeof fees, false)(price)).toBe(price)
  expect(applyFees(fees, false)(undefined)).toBeUndefined()
})

test.each<[string, ListingData, boolean, number]>([
  ['a plant on sale', { type: 'sell' }, false, 5399],
  ['a plant on sale, from abroad', { type: 'sell' }, true, 5000],
  ['a plant whose seller pays the fee', { type: 'sell', hasFullFeesForSeller: true }, false, 5000],
  ['an invoice', { type: 'sell', isQuickSell: true }, false, 5000],
  ['an auction', { type: 'auction', currentAmount: 6000 }, false, 6000],
])('the buyer of %s', (_, publicData, isIntl, amount) =>
  expect(getBuyerPrice({ price: usd(5000), publicData, currentStock: { quantity: 1 } }, fees, isIntl)).toEqual(
    usd(amount),
  ),
)

test.each<[MyUser['protectedData'], boolean]>([
  [undefined, false],
  [{ country: 'US', address: { country: 'FR' } }, false],
  [{ country: '', address: { country: 'FR' } }, false],
  [{ address: { country: 'CA' } }, true],
  [{ country: 'us' }, true],
])('a buyer with %j is from abroad: %s', (protectedData, isIntl) =>
  expect(getIsIntlUser({ protectedData })).toBe(isIntl),
)
