import { getTotalAmountWithExtraListings, type Money } from '../money.ts'
import { plantsPriceIn } from '../records/lineItems.ts'
import type { Listing, OrderLike } from '../records/records.ts'

type Priced = Pick<Listing, 'price' | 'publicData' | 'currentStock'>

/**
 * What a listing costs now, without fees: in an auction the standing bid, on an invoice all that it is for. Its stock
 * tells for how many of the first plant it is until somebody begins to pay, and from then on only their order knows.
 */
export function getListingPrice({ price, publicData, currentStock }: Priced, order?: OrderLike): Money | undefined {
  const { currentAmount, extraListings, isQuickSell } = publicData
  const currency = price?.currency ?? 'USD'
  if (!isQuickSell) {
    const amount = currentAmount ?? price?.amount
    return amount === undefined ? undefined : { amount, currency }
  }
  const units = currentStock?.quantity
  if (!units) return plantsPriceIn(order)
  const amount = getTotalAmountWithExtraListings((price?.amount ?? NaN) * units, extraListings)
  return Number.isNaN(amount) ? undefined : { amount, currency }
}

/** The same in cents. What never got a price counts as one dollar. */
export const getCurrentAmount = (listing: Priced) => getListingPrice(listing)?.amount ?? 100

/** Whether an auction has reached what its seller wants at least; without a reserve there is nothing to reach. */
export const getReserveIsMet = (listing: Priced) => {
  const { reservePrice } = listing.publicData
  return reservePrice ? getCurrentAmount(listing) >= reservePrice : false
}

/** Whether this person, signed in or not (the empty text), may offer another price. */
export const getCanMakeOffers = (
  { authorId = '', publicData: { type, canMakeOffers = true, isQuickSell } }: Pick<Listing, 'authorId' | 'publicData'>,
  userId: string,
) => type === 'sell' && canMakeOffers && !isQuickSell && authorId !== userId
