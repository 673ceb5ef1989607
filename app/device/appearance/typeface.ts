/** The family names to draw with: on phones the loaded font itself, which is there before the first screen. */
export const typeface = (name: string) => name
