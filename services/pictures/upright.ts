import type { Pose } from './blade.ts'
import type { Chance } from './chance.ts'
import { darker, lighter, mix } from './colour.ts'
import type { Genus, Variety } from './genera.ts'
import { drawLeaf } from './leaf.ts'
import { curve } from './path.ts'
import type { Point } from './path.ts'
import { drawStem } from './sprig.ts'
import type { Bed, Sprig } from './sprig.ts'

interface Spot extends Pose {
  /** Lean of the stalk from upright. */
  lean: number
}

const heartOf = ({ x, y, size, turn }: Pose): Point => [
  x + Math.sin(turn) * size * 0.36,
  y - Math.cos(turn) * size * 0.36,
]

/** Leaves seek light: crowded ones move apart, and all stay on the picture. */
const spread = (spots: Spot[], wide: number, [left, top, right, bottom]: readonly [number, number, number, number]) => {
  for (let round = 0; round < 30; round++)
    for (const spot of spots) {
      const [x, y] = heartOf(spot)
      for (const other of spots) {
        if (other === spot) continue
        const [otherX, otherY] = heartOf(other)
        const [dx, dy] = [x - otherX, y - otherY]
        const apart = Math.hypot(dx, dy) || 1
        const missing = Math.max(0, (spot.size + other.size) * wide - apart)
        spot.x += ((dx / apart) * missing) / 6
        spot.y += ((dy / apart) * missing) / 8
      }
      const reach = spot.size * 0.44
      spot.x += (Math.max(0, left + reach - x) - Math.max(0, x + reach - right)) / 2
      spot.y += (Math.max(0, top + spot.size * 0.7 - y) - Math.max(0, y + reach - bottom)) / 2
    }
}

/** Leaves on stalks of their own, like a fountain. */
export const upright = (genus: Genus, variety: Variety, bed: Bed, chance: Chance): Sprig[] => {
  const count = chance.whole(...genus.leaves)
  const size = chance.between(...genus.size)
  const width = chance.between(0.8, 1.25)
  const tall = chance.between(420, 560)
  const tilt = chance.between(-0.16, 0.16)
  const spots = Array.from({ length: count }, (_, index): Spot => {
    const lean = width * ((2 * index + 1) / count - 1) + tilt + chance.between(-0.1, 0.1)
    const reach = index % 2 ? chance.between(0.86, 1) : chance.between(0.45, 0.7)
    const side = lean < 0 ? -1 : 1
    return {
      lean,
      x: bed.x + Math.sin(lean) * reach * 280,
      y: bed.y - 30 - Math.cos(lean * 0.85) * reach * tall,
      size: size * chance.between(0.78, 1.05),
      turn:
        side * (2.95 - Math.min(1, Math.abs(lean) / width) * chance.between(0.6, 1.05) + chance.between(-0.2, 0.15)),
      roll: chance.between(-0.55, 0.55),
      curl: chance.between(0.4, 1),
      sweep: chance.between(-0.14, 0.14),
    }
  })
  spread(spots, genus.room ?? 0.34, [30, 45, 770, bed.y + 50])
  const stalk = mix(variety.colour, '#7d9a55', 0.4)
  return spots
    .toSorted((a, b) => heartOf(a)[1] - heartOf(b)[1])
    .map((spot, index) => {
      // Leaves at the back lie in the shade of the others.
      const depth = index / (count - 1)
      const foot: Point = [bed.x + Math.sin(spot.lean) * bed.width * 0.13, bed.y + 1 + depth * bed.width * 0.04]
      const over: Point = [foot[0] + (spot.x - foot[0]) * 0.25, foot[1] + (spot.y - foot[1]) * 0.75]
      const colour =
        depth < 0.5 ? darker(variety.colour, 0.2 - depth * 0.4) : lighter(variety.colour, (depth - 0.5) * 0.1)
      const leaf = drawLeaf(variety.shape, { ...variety, colour }, spot, chance)
      return {
        stem: drawStem(curve(foot, over, [spot.x, spot.y], 10), stalk, size * 0.05, size * 0.02),
        leaf,
        isOverPot: leaf.box[3] > bed.y - 4 && depth > 0.4,
      }
    })
}
