/** Three lines of a text, and the rest on demand. */
export const ReadMoreText = (_: { text?: string }) => null
