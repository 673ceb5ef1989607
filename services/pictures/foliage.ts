/*
 * Grows four blurred-looking background leaves of one randomly picked variety. Its colours are
 * first mixed with the ground, then each leaf is drawn at a fixed spot with a random turn, size
 * and roll. The caller's chance is used throughout, so whatever it draws afterwards depends on
 * these calls.
 */
import type { Chance } from './chance.ts'
import { mix } from './colour.ts'
import { genusOf } from './genera.ts'
import { drawLeaf } from './leaf.ts'
import { drawSprigs } from './sprig.ts'

/** Three or four large leaves behind the head, in the haze of the wall's colour. */
export const foliage = (ground: string, haze: number, chance: Chance) => {
  // The name ficus has no entry in genera, so genusOf answers it with the general foliage set.
  const genus = genusOf(chance.pick(['alocasia', 'anthurium', 'monstera', 'philodendron', 'rhaphidophora', 'ficus']))
  const variety = chance.pick(genus.varieties)
  const soft = (colour: string) => mix(colour, ground, haze)
  const spots = [
    [20, 190, -0.5],
    [385, 170, 0.45],
    [70, 60, -0.2],
    [330, 40, 0.3],
  ] as const
  // The spread copies the skin, so the shared table of varieties keeps its own colours.
  const sprigs = spots.map(([x, y, turn]) => ({
    stem: '',
    leaf: drawLeaf(
      variety.shape,
      {
        ...variety,
        colour: soft(variety.colour),
        vein: soft(variety.vein),
        variegation: variety.variegation && { ...variety.variegation, colour: soft(variety.variegation.colour) },
      },
      {
        x,
        y: y + 60,
        turn: turn + chance.between(-0.4, 0.4),
        size: chance.between(170, 215),
        roll: chance.between(-0.4, 0.4),
      },
      chance,
    ),
  }))
  return drawSprigs(sprigs, 'leaf').behind
}
