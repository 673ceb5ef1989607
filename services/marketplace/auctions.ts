import type { Step } from '../clock.ts'
import type { Store } from '../store.ts'
import { saveListing } from './keep.ts'

/** Every auction closes by itself at its end. */
export const closingAuctions = (store: Store): Step[] =>
  store.all('listings').flatMap(listing => {
    const { type, closedAuction, auctionDate } = listing.publicData
    if (type !== 'auction' || closedAuction || listing.state !== 'published' || typeof auctionDate !== 'string')
      return []
    const publicData = { ...listing.publicData, closedAuction: true, closedAuctionInt: 1 }
    return [{ at: Date.parse(auctionDate), take: () => void saveListing(store, { ...listing, publicData }) }]
  })
