import { getDomesticShippignFee } from '../buying/buyerFee.ts'
import type { Fees } from '../buying/fees.ts'
import { type Money, usd } from '../money.ts'

/** What depends on fees that are not known yet is nothing, so that nobody reads a sum that is not charged. */
type Known<T> = T | undefined

/** Fees are charged in whole cents. */
const charged = (fee: number): Known<number> => (Number.isFinite(fee) ? Math.round(fee) : undefined)

/** What the buyer pays on top of an invoice whose fee is split, and its seller leaves behind. All amounts are cents. */
const invoiceBuyerFee = (total: number, fees?: Fees) =>
  fees && charged(getDomesticShippignFee({ ...fees, initialFee: fees.providerFrondnoteFee ?? NaN }, usd(total)))

/** What the buyer pays, but for the shipping. */
export function invoiceBuyerTotal(total: number, hasFullFeesForSeller: boolean, fees?: Fees): Known<Money> {
  const fee = hasFullFeesForSeller ? 0 : invoiceBuyerFee(total, fees)
  return fee === undefined ? undefined : usd(total + fee)
}

/** What the seller gets. */
export function invoiceSellerNet(total: number, hasFullFeesForSeller: boolean, fees?: Fees): Known<Money> {
  const fee = hasFullFeesForSeller
    ? charged((total * (fees?.providerOnlyFrondnoteFee ?? NaN)) / 100)
    : invoiceBuyerFee(total, fees)
  return fee === undefined ? undefined : usd(total - fee)
}
