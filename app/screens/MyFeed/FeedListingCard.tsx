/** A plant in the feed, with its heart; it leaves opening the page to the feed. */
export const FeedListingCard = (_props: { id: string; onPress: (id: string) => void }) => null
