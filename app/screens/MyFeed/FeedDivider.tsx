/** A line with words in its middle. */
export const FeedDivider = (_props: { text: string }) => null
