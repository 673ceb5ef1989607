/** The bar above the feed. */
export const FeedHeader = (_props: { logoClickHandler: () => void }) => null
