import type { Listing } from '../records/records.ts'
import { guessShippingBoxSize } from '../selling/shippingBox.ts'
import type { LiveListingEvent } from './events.ts'

/** What a show's channel tells of a plant, made from its listing. */
export function plantRecordOf({
  _id,
  title = '',
  description,
  price,
  currentStock,
  publicData,
}: Listing): Omit<LiveListingEvent, 'type'> {
  const { liveId, type, auctionTimer, shippingPackage } = publicData
  return {
    listingId: _id,
    liveId,
    title,
    desc: description,
    price: price?.amount ?? 100,
    quantity: currentStock?.quantity,
    isAuction: type === 'auction',
    auctionTimer: auctionTimer === undefined ? undefined : Number(auctionTimer),
    shippingSize: guessShippingBoxSize(shippingPackage),
  }
}
