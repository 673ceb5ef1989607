/** Searches that are ready to be opened; in the feed without their title. */
export const TrendingSearches = (_props: { isInMyFeed?: boolean }) => null
