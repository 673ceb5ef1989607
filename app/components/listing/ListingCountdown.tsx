/** The time left of an auction, ticking. */
export const ListingCountdown = (_: { endsAt: string }) => null
