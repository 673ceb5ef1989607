export type Run = { text: string; tag?: string }

/** Cuts a text at its tags: 'Select <bold>Free Shipping</bold>' has a plain run and one with the tag `bold`. */
export const runs = (text: string): Run[] => {
  const found: Run[] = []
  let end = 0
  for (const match of text.matchAll(/<(\w+)>(.*?)<\/\1>/gs)) {
    if (match.index > end) found.push({ text: text.slice(end, match.index) })
    found.push({ text: match[2] ?? '', tag: match[1] })
    end = match.index + match[0].length
  }
  if (end < text.length) found.push({ text: text.slice(end) })
  return found
}
