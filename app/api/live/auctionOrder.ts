import type { ShippingRate } from '../../domain/buying/shippingRates.ts'
import { initShellBid } from '../backendOperations.ts'
import { queryInitiateBooking } from '../orders/orderRecord.ts'
import type { Token } from '../tokenStore.ts'
import { uuid } from '../uuid.ts'

interface Bidder {
  readonly liveId: string
  readonly listingId: string
  readonly customerId: string
  /** The host. */
  readonly providerId: string
  readonly shippingRate: ShippingRate
}

/** Makes the order that goes on when its buyer wins, or has it sent as they choose by now. */
export const queryAuctionOrder = (
  { liveId, listingId, customerId, providerId, shippingRate }: Bidder,
  token: Token | null,
) =>
  queryInitiateBooking(() =>
    initShellBid(
      { liveId, shippingRate, listingId: uuid(listingId), customerId: uuid(customerId), providerId: uuid(providerId) },
      token,
    ),
  )
