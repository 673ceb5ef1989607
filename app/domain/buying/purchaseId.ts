interface Wanted {
  readonly listingId?: string
  readonly bookingId?: string
  readonly isAuction?: boolean
}

/**
 * One purchase is one order: it is known by the order that is to be paid, else by its plant. A rate that is only kept
 * for a bid or an offer is no purchase of the plant.
 */
export const purchaseIdOf = ({ listingId = '', bookingId, isAuction }: Wanted) =>
  bookingId ?? (isAuction ? `rate for ${listingId}` : listingId)
