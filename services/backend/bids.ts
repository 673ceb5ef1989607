import type { ListingData } from '../../app/domain/records/listingData.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { Refusal, forbidden, notFound } from '../http/refusal.ts'
import { placeBid } from '../marketplace/bidding.ts'
import { bidEntry } from '../marketplace/bidHistory.ts'
import { saveListing } from '../marketplace/keep.ts'
import { readCents } from './money.ts'
import { caller, post } from './operation.ts'

export const bidRoutes = [
  post('bid', call => {
    const bidder = caller(call)
    const { store, clock } = call.services
    const { listingId, bidAmount, customerId } = (call.body ?? {}) as Data
    const listing = store.get('listings', idText(listingId) ?? '')
    if (!listing || listing.deleted || listing.state === 'draft') throw notFound()
    if (listing.authorId === bidder.id || idText(customerId) !== bidder.id) throw forbidden()
    const { type, closedAuction, currentAmount, reservePrice } = listing.publicData as ListingData
    if (type !== 'auction') throw new Refusal(409, 'listing-not-for-sale', 'This is no auction.')
    if (closedAuction || listing.state !== 'published') throw new Refusal(409, 'auction-ended')

    const auction = {
      current: currentAmount ?? listing.price?.amount ?? 0,
      reserve: reservePrice,
      leader: listing.leader,
    }
    const outcome = placeBid(auction, { userId: bidder.id, amount: readCents('bidAmount', bidAmount) })
    if (!outcome) throw new Refusal(400, 'bid-too-low')
    const { current, leader } = outcome.auction
    const entries = outcome.entries.map(({ userId, amount, type }) =>
      bidEntry(store.get('users', userId)!, amount, clock.iso(), type),
    )
    const bidHistory = [...entries, ...((listing.metadata.bidHistory as readonly Data[] | undefined) ?? [])]
    saveListing(store, {
      ...listing,
      leader,
      publicData: { ...listing.publicData, currentAmount: current },
      metadata: { ...listing.metadata, bidHistory },
    })
    // The bid counts all the same: it has driven up the price.
    if (outcome.kind === 'outbid') throw new Refusal(409, 'outbid-exception')
    return {}
  }),
]
