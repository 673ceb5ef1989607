import { getTotalPriceWithExtraListings, type Money } from './money.ts'
import type { Listing } from './records.ts'

type Priced = Pick<Listing, 'price' | 'publicData' | 'currentStock'>

/** What a listing costs now, without fees: in an auction the standing bid, on an invoice all that it is for. */
export function getListingPrice({ price, publicData, currentStock }: Priced): Money | undefined {
  const { currentAmount, extraListings, isQuickSell } = publicData
  const amount = extraListings?.length ? price?.amount : (currentAmount ?? price?.amount)
  if (amount === undefined) return undefined
  const units = (isQuickSell && currentStock?.quantity) || 1
  return getTotalPriceWithExtraListings({ amount: amount * units, currency: price?.currency ?? 'USD' }, extraListings)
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
