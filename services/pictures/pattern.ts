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
    return closed(on(blade, side, [...places, [to, 1.1], [(from + to) / 2, 1.15], [from, 1.1]]))
  }).join('')

/** Brush strokes that follow the veins. */
const splash = (blade: Blade, side: Side, amount: number, chance: Chance) =>
  Array.from({ length: Math.round(8 + amount * 22) }, () => {
    const [along, out] = [chance.between(0.06, 0.94), chance.between(0.05, 0.85)]
    const [wide, long] = [chance.between(0.006, 0.028), chance.between(0.05, 0.22)]
    return blob(
      on(blade, side, [
        [along, out],
        [along + wide, out + long * 0.3],
        [along + wide * 0.6, out + long],
        [along - wide, out + long * 0.8],
        [along - wide * 0.7, out + long * 0.3],
      ]),
    )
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
