const parts = (colour: string) => [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16))

export const mix = (from: string, to: string, share: number) => {
  const goal = parts(to)
  const mixed = parts(from).map((part, index) => Math.round(part + (goal[index]! - part) * share))
  return '#' + mixed.map(part => part.toString(16).padStart(2, '0')).join('')
}

/** Shade is cool and light is warm, as in a room with a window. */
export const darker = (colour: string, share: number) => mix(colour, '#0d2426', share)
export const lighter = (colour: string, share: number) => mix(colour, '#fff6d8', share)

/** 0 for black to 1 for white. */
export const brightness = (colour: string) => {
  const [red, green, blue] = parts(colour) as [number, number, number]
  return (red * 0.3 + green * 0.59 + blue * 0.11) / 255
}
