import { expect, test } from 'vitest'
import { invoiceBuyerTotal, invoiceSellerNet } from './invoiceSums.ts'

const fees = {
  fixedFeeTier1: 3.99,
  fixedFeeTier2: 7,
  initialFee: 5,
  providerFrondnoteFee: 4,
  providerOnlyFrondnoteFee: 7,
}

test.each([
  // Fee split: the buyer pays, the seller gets. All fees on the seller: the same.
  [1000, 1040, 960, 1000, 930],
  [1001, 1400, 602, 1001, 931],
  [1050, 1449, 651, 1050, 976],
  [10_000, 10_399, 9601, 10_000, 9300],
  [15_000, 15_700, 14_300, 15_000, 13_950],
  [20_000, 20_700, 19_300, 20_000, 18_600],
  [20_001, 20_801, 19_201, 20_001, 18_601],
])('an invoice of %i cents', (total, ...sums) =>
  expect(
    [false, true].flatMap(isFull => [
      invoiceBuyerTotal(total, isFull, fees)?.amount,
      invoiceSellerNet(total, isFull, fees)?.amount,
    ]),
  ).toEqual(sums),
)

test('as long as the fees are unknown, only what does not depend on them is known', () => {
  const { providerFrondnoteFee: _, providerOnlyFrondnoteFee: __, ...ordinary } = fees
  for (const known of [undefined, {} as typeof fees, ordinary]) {
    expect(invoiceBuyerTotal(25_000, true, known)).toEqual({ amount: 25_000, currency: 'USD' })
    expect(invoiceBuyerTotal(25_000, false, known)).toBeUndefined()
    expect(invoiceSellerNet(25_000, false, known)).toBeUndefined()
    expect(invoiceSellerNet(25_000, true, known)).toBeUndefined()
  }
})
