import { getDomesticShippignFee } from '../buying/buyerFee.ts'
import type { Fees } from '../buying/fees.ts'
import { type Money, usd } from '../money.ts'

/** Percent of the price. */
const usualFee = 3.9

/** What is left to the host of a plant that is sold in a show at so many cents. */
export const liveSellerNet = (price: number, fees: Fees): Money =>
  usd(Math.round(price - getDomesticShippignFee({ ...fees, initialFee: fees.providerLiveFee ?? usualFee }, usd(price))))
