/** Comparable words: no accents, no signs, no upper case. */
export const wordsOf = (text: unknown) =>
  String(text ?? '')
    .normalize('NFKD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean)

export const startsOne = (words: readonly string[], typed: string) => words.some(word => word.startsWith(typed))

/** How much of what was typed begins a word of this text. */
export const highlight = (text: unknown, typed: readonly string[]) => {
  const words = wordsOf(text)
  const found = typed.filter(start => startsOne(words, start)).length
  const matchLevel = found === 0 ? 'none' : found === typed.length ? 'full' : 'partial'
  return { matchLevel }
}
