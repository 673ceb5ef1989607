import { isNilOrEmpty } from '../empty.ts'
import { getListingPrice } from '../listings/listingPrice.ts'
import { getMoneyToCents, type Money } from '../money.ts'
import type { Listing, MyUser, OrderLike } from '../records/records.ts'
import type { Fees } from './fees.ts'

/** What a buyer within the United States pays on top, in cents; the percentage may leave a fraction of one. */
export function getDomesticShippignFee({ fixedFeeTier1, fixedFeeTier2, initialFee }: Fees, { amount }: Money) {
  if (amount <= 1000 || amount > 20_000) return (amount * initialFee) / 100
  return getMoneyToCents(amount <= 10_000 ? fixedFeeTier1 : fixedFeeTier2)
}

/** A buyer from abroad pays no fee. Whoever is signed out, or gave no country, counts as domestic. */
export const getIsIntlUser = ({ protectedData }: Pick<MyUser, 'protectedData'>) => {
  const country = protectedData?.country ?? protectedData?.address?.country ?? ''
  return country !== '' && country !== 'US'
}

/** Adds the buyer's fee to a price, unless the buyer is spared it or the fees are not known yet. */
export const applyFees =
  (fees: Fees | undefined, isIntlBuyer: boolean, isSpared = false) =>
  (price: Money | undefined): Money | undefined =>
    isSpared || isIntlBuyer || !price || !fees || isNilOrEmpty(fees)
      ? price
      : { ...price, amount: price.amount + getDomesticShippignFee(fees, price) }

type Sold = Pick<Listing, 'price' | 'publicData' | 'currentStock'>

const isSpared = ({ publicData: { type, hasFullFeesForSeller, isQuickSell } }: Sold) =>
  type === 'auction' || hasFullFeesForSeller || isQuickSell

/** What a buyer sees as the price of a listing. Bids are shown as they were made. */
export const getBuyerPrice = (listing: Sold, fees: Fees | undefined, isIntlBuyer: boolean, order?: OrderLike) =>
  applyFees(fees, isIntlBuyer, isSpared(listing))(getListingPrice(listing, order))

/** Whether that price is settled: it may still rise where the fees are not known yet. */
export const isBuyerPriceSettled = (listing: Sold, fees: Fees | undefined, isIntlBuyer: boolean) =>
  Boolean(fees || isIntlBuyer || isSpared(listing))
