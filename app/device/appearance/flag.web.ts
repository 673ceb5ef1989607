/** Many computers have no flags among their letters: the code stands in. */
export const flagOf = (country: string) => country
