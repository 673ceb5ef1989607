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
  const sprigs = Array.from({ length: 19 }, (_, index): Sprig => {
    // Three layers that come closer to the eye, each from the top right along the edges to the bottom.
    const layer = Math.floor(index / 7)
    const share = (index % 7) / (layer === 2 ? 4 : 6)
    const way = share * 1500 - 60
    const [x, y] = way < high ? [wide + 24, way] : [wide + 40 - (way - high), high + 30]
    const variety = chance.pick(genusOf(chance.pick(kinds)).varieties)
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
    const turn = Math.atan2(620 - x, y - 240) + chance.between(-0.3, 0.3)
    const pose = { x, y, turn, size: chance.between(380, 470) - layer * 70, roll: chance.between(-0.4, 0.4), curl: 0.6 }
    return { stem: '', leaf: drawLeaf(variety.shape, skin, pose, chance) }
  })
  return backdrop(lighter(ground, 0.12), darker(ground, 0.06)) + drawSprigs(sprigs, 'leaf').behind
}
