/** A page may draw before its fonts have come: a stand-in of the same width and height keeps every line in place. */
export const typeface = (name: string) => `${name}, ${name}-Standin, Emoji`
