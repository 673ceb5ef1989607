interface Props {
  listingId: string
  /** In its place in a row, not over a card's corner. */
  notFloating?: boolean
  whiteBackground?: boolean
  isLargeTouchable?: boolean
}

export const WishlistHeartButton = (_: Props) => null
