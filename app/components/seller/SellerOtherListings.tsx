interface Props {
  userId: string
  /** The seller's username, for the heading. */
  firstName?: string
  /** On the page of this plant: a row of the seller's others. Without it: the preview on the seller's own page. */
  besideListing?: string
}

export const SellerOtherListings = (_: Props) => null
