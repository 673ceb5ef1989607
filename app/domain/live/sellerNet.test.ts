import { expect, test } from 'vitest'
import { liveSellerNet } from './sellerNet.ts'

const fees = { fixedFeeTier1: 4, fixedFeeTier2: 8, initialFee: 5 }

test.each([
  [10, 961],
  [100, 9600],
  [150, 14_200],
  [250, 24_025],
])('of $%i a host gets %i cents', (dollars, cents) => {
  expect(liveSellerNet(100 * dollars, fees).amount).toBe(cents)
  expect(liveSellerNet(100 * dollars, { ...fees, providerLiveFee: 5 }).amount).toBeLessThanOrEqual(cents)
})
