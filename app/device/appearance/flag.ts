/** The flag of a country, which phones write as its code in letters of their own. */
export const flagOf = (country: string) =>
  String.fromCodePoint(...[...country].map(letter => (letter.codePointAt(0) ?? 0) + 0x1_f1a5))
