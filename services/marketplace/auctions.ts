import type { ListingData } from '../../app/domain/records/listingData.ts'
import type { Step } from '../clock.ts'
import { agreedTerms } from '../orders/agreedTerms.ts'
import { newOrder } from '../orders/newOrder.ts'
import { takeStep } from '../orders/steps.ts'
import type { Listing } from '../records.ts'
import type { Store } from '../store.ts'
import { saveListing } from './keep.ts'

/** Whoever leads at the end has bought, unless the seller wants more and may still decide. */
const sellTo = (store: Store, buyerId: string, listing: Listing, createdAt: string) => {
  const { currentAmount = 0, reservePrice = 0 } = listing.publicData as ListingData
  const order = newOrder(store.get('users', buyerId)!, listing)
  const bid = { transition: 'transition/initial-bid', by: 'customer', createdAt } as const
  const won = currentAmount < reservePrice ? 'request-payment-after-reserve-bid' : 'request-payment-after-bid'
  const bidded = takeStep(store, order, { ...bid, ...agreedTerms(store, order, listing) })
  takeStep(store, bidded, { transition: `transition/${won}`, by: 'system', createdAt })
}

/** Every auction closes by itself at its end. */
export const closingAuctions = (store: Store): Step[] =>
  store.all('listings').flatMap(listing => {
    const { type, closedAuction, auctionDate } = listing.publicData
    if (type !== 'auction' || closedAuction || listing.state !== 'published' || typeof auctionDate !== 'string')
      return []
    const take = () => {
      const publicData = { ...listing.publicData, closedAuction: true, closedAuctionInt: 1 }
      const closed = saveListing(store, { ...listing, publicData })
      if (listing.leader) sellTo(store, listing.leader.userId, closed, new Date(auctionDate).toISOString())
    }
    return [{ at: Date.parse(auctionDate), take }]
  })
