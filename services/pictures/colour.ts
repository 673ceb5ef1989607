const parts = (colour: string) => [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16))

const joined = (all: readonly number[]) =>
  '#' + all.map(part => Math.round(part).toString(16).padStart(2, '0')).join('')

export const mix = (from: string, to: string, share: number) => {
  const goal = parts(to)
  return joined(parts(from).map((part, index) => part + (goal[index]! - part) * share))
}

/** Shade deepens a colour before it dims it, so that pink turns to rose and not to grey. */
export const darker = (colour: string, share: number) => {
  const deep = joined(parts(colour).map(part => 255 * (part / 255) ** (1 + share * 0.75)))
  return mix(deep, '#0d2426', share * share)
}

export const lighter = (colour: string, share: number) => mix(colour, '#fff6d8', share)

/** 0 for black to 1 for white. */
export const brightness = (colour: string) => {
  const [red, green, blue] = parts(colour) as [number, number, number]
  return (red * 0.3 + green * 0.59 + blue * 0.11) / 255
}
