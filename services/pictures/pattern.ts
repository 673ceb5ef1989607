import type { Blade, Side } from './blade.ts'
import type { Chance } from './chance.ts'
import { blob, closed, fleck } from './path.ts'
import type { Point } from './path.ts'

export interface Variegation {
  kind: 'sectors' | 'splash' | 'centre' | 'margin' | 'speckle'
  colour: string
  /** 0 to 1: how much of the leaf it takes. */
  amount: number
}

const sides = [-1, 1] as const
type Place = readonly [along: number, out: number]

const on = (blade: Blade, side: Side, places: readonly Place[]): Point[] =>
  places.map(([along, out]) => blade.at(side, along, out))

/** Whole wedges between side veins, feathered where they begin. */
const sectors = (blade: Blade, side: Side, amount: number, chance: Chance) =>
  Array.from({ length: chance.whole(1, 2) }, () => {
    const from = chance.between(0.08, 0.8)
    const to = Math.min(1, from + chance.between(0.08, 0.5) * (0.4 + amount))
    const places: Place[] = [[from, 1.1]]
    for (let step = 0; step <= 8; step++)
      places.push([from + ((to - from) * step) / 8, step % 2 ? chance.between(0.3, 0.75) : chance.between(0, 0.2)])
    const back = Array.from({ length: 9 }, (_, step): Place => [to + ((from - to) * step) / 8, 1.1])
    return closed(on(blade, side, [...places, ...back]))
  }).join('')

/** Brush strokes that follow the veins: a few broad ones among many fine. */
const splash = (blade: Blade, side: Side, amount: number, chance: Chance) =>
  Array.from({ length: Math.round(10 + amount * 26) }, (_, index) => {
    const [along, out] = [chance.between(0.05, 0.95), chance.between(0.05, 0.85)]
    const size = index % 5 ? chance.between(0.2, 0.5) : chance.between(0.6, 1.3)
    const at = (across: number, far: number) =>
      blade.at(side, along + across * 0.024 * size, out + far * 0.2 * Math.sqrt(size))
    return index % 5
      ? fleck(at(0, 0), at(-1.8, 0.5), at(0.3, 1), at(1.8, 0.4))
      : blob([at(0, 0), at(0.9, 0.3), at(0.7, 0.75), at(0, 1.1), at(-0.7, 0.8), at(-0.8, 0.3)])
  }).join('')

/** One colour along the midrib or the margin, with a feathered border. */
const band = (end: 0 | 1) => (blade: Blade, side: Side, amount: number, chance: Chance) => {
  const places: Place[] = []
  for (let step = 0; step <= 22; step++) {
    const along = step / 22
    const width =
      amount *
      (0.55 + 0.45 * Math.sin(along * Math.PI)) *
      (step % 2 ? chance.between(0.9, 1.2) : chance.between(0.6, 0.9))
    places.push([along, end ? 1 - width * 0.6 : Math.min(0.95, width)])
  }
  const back: Place[] = Array.from({ length: 12 }, (_, step) => [1 - step / 11, end ? 1.1 : 0])
  return closed(on(blade, side, [...places, ...back, places[0]!]))
}

/** Small blots in rows between the veins, as if dusted with silver. */
const speckle = (blade: Blade, side: Side, amount: number, chance: Chance) =>
  Array.from({ length: Math.round(10 + amount * 14) }, (_, index) => {
    const along = ((index * 0.618) % 1) * 0.88 + 0.06
    const out = 0.14 + 0.66 * ((index * 0.371 + chance.between(0, 0.12)) % 1)
    const [wide, long] = [chance.between(0.015, 0.045), chance.between(0.06, 0.16)]
    const at = (across: number, far: number) => blade.at(side, along + across * wide, out + far * long)
    return fleck(at(0, 0), at(-1.6, 0.4), at(0.2, 1), at(1.6, 0.6))
  }).join('')

/** The paths of the patches on the left and the right half. Some reach past the margin: clip them to the leaf. */
export const pattern = (blade: Blade, { kind, amount }: Variegation, chance: Chance) => {
  const draw = {
    sectors,
    splash,
    speckle,
    centre: band(0),
    margin: band(1),
  }[kind]
  return sides.map(side => draw(blade, side, amount, chance)) as [string, string]
}
