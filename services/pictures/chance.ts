/** A repeatable stream of choices: the same seed always gives the same picture. */
export interface Chance {
  between: (low: number, high: number) => number
  whole: (low: number, high: number) => number
  is: (share: number) => boolean
  pick: <T>(from: readonly [T, ...T[]]) => T
}

export const chance = (seed: string): Chance => {
  let state = 0x811c9dc5
  for (const letter of seed) state = Math.imul(state ^ letter.codePointAt(0)!, 0x01000193)
  const next = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
  const between = (low: number, high: number) => low + (high - low) * next()
  const whole = (low: number, high: number) => Math.floor(between(low, high + 1))
  return {
    between,
    whole,
    is: share => next() < share,
    pick: from => from[whole(0, from.length - 1)] ?? from[0],
  }
}
