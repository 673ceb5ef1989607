/** What no accent can be taken off. */
const letters: Readonly<Record<string, string>> = {
  æ: 'ae',
  œ: 'oe',
  ø: 'o',
  ß: 'ss',
  ł: 'l',
  đ: 'd',
  ð: 'd',
  þ: 'th',
  '×': 'x',
}

/** "Philodendron 'Pink Princess'" as addresses and keys have it: philodendron-pink-princess. */
export const slugOf = (name: string) =>
  name
    .toLowerCase()
    .normalize('NFKD')
    .replace(/[æœøßłđðþ×]/g, letter => letters[letter]!)
    .replaceAll('-', ' ')
    .replace(/[^a-z0-9\s]/g, '')
    .trim()
    .replace(/\s+/g, '-')
