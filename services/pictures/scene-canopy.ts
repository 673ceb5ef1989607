/*
 * Builds a picture of fifteen leaves in three layers of five, over a backdrop in shades of
 * `ground`. Each leaf gets a random variety, whose colours are mixed towards the ground according
 * to its layer, and a pose that depends on its place in the row.
 */
import type { Chance } from './chance.ts'
import { darker, lighter, mix } from './colour.ts'
import { genusOf } from './genera.ts'
import { drawLeaf } from './leaf.ts'
import { drawSprigs } from './sprig.ts'
import type { Sprig } from './sprig.ts'
import { backdrop, high, wide } from './stage.ts'

/** Leaves of many kinds reach in from the right and from below. */
export const canopy = (ground: string, chance: Chance) => {
  const kinds = ['monstera', 'alocasia', 'philodendron', 'anthurium', 'rhaphidophora', 'syngonium'] as const
  const sprigs = Array.from({ length: 15 }, (_, index): Sprig => {
    // From the far corner inwards, in three layers that come closer to the eye.
    const layer = Math.floor(index / 5)
    const share = (index % 5) / 4
    // Index 7 is layer 1 with a share of 0.5: x is about 123 left of the right edge, y is 54 below
    // the middle.
    const [x, y] = [wide + 20 - share ** 1.2 * 420 + layer * 40, 40 + share * (high - 20) + layer * 24]
    const variety = chance.pick(genusOf(chance.pick(kinds)).varieties)
    // 0.6 for the farthest layer, then 0.3, then 0 for full colour.
    const haze = (2 - layer) * 0.3
    const skin = {
      ...variety,
      colour: mix(variety.colour, ground, haze),
      vein: mix(variety.vein, ground, haze),
      variegation: variety.variegation && {
        ...variety.variegation,
        colour: mix(variety.variegation.colour, ground, haze),
      },
    }
    const turn = -1.9 + share * 1.35 + chance.between(-0.3, 0.3)
    const pose = { x, y, turn, size: chance.between(300, 400) - layer * 30, roll: chance.between(-0.4, 0.4), curl: 0.6 }
    return { stem: '', leaf: drawLeaf(variety.shape, skin, pose, chance) }
  })
  return backdrop(lighter(ground, 0.12), darker(ground, 0.06)) + drawSprigs(sprigs, 'leaf').behind
}
