/*
 * Shows one large leaf in full colour before three that fade into the background. The variety is
 * settled first, since its brightness decides between a day and a dusk ground, and that ground
 * then tints the leaves behind. All four go through one local helper that draws leaf and stalk.
 */
import type { Chance } from './chance.ts'
import { brightness, darker, lighter, mix } from './colour.ts'
import { genusOf } from './genera.ts'
import type { Variety } from './genera.ts'
import { drawLeaf } from './leaf.ts'
import { curve } from './path.ts'
import { drawSprigs, drawStem } from './sprig.ts'
import type { Sprig } from './sprig.ts'
import { backdrop } from './stage.ts'

const dusk = ['#1d3530', '#24403a', '#2b3a40'] as const
const day = ['#cfdccd', '#e6e6d6', '#d3dfe0'] as const

/** One leaf fills the right half; others wait behind it in the dusk. */
export const closeUp = (genus: string, chance: Chance, isVariegated = false) => {
  const { varieties } = genusOf(genus)
  const wanted = varieties.filter(({ variegation }) => variegation?.kind === (isVariegated ? 'sectors' : undefined))
  // The variegated picture takes the first match, the plain one a random match. If nothing
  // matches, the index finds undefined and the first variety steps in.
  const found: Variety = wanted[isVariegated ? 0 : chance.whole(0, wanted.length - 1)] ?? varieties[0]
  // Copied before the amount changes, so the genus keeps its own value.
  const variety = found.variegation ? { ...found, variegation: { ...found.variegation, amount: 1.3 } } : found
  // A dark leaf shows best by day, a light one at dusk.
  const ground = chance.pick(brightness(variety.colour) < 0.42 && !variety.variegation ? day : dusk)
  // `far` is the share of ground colour: 0 leaves the leaf as it is, 0.78 nearly dissolves it.
  const leaf = (x: number, y: number, size: number, turn: number, far: number): Sprig => {
    const behind = (colour: string) => mix(colour, ground, far)
    const skin = {
      ...variety,
      colour: behind(variety.colour),
      vein: behind(variety.vein),
      variegation: variety.variegation && { ...variety.variegation, colour: behind(variety.variegation.colour) },
    }
    const pose = { x, y, size, turn, roll: chance.between(-0.3, 0.3), curl: 0.5, sweep: chance.between(-0.08, 0.08) }
    // The stalk starts below and to the right at y 900 and ends where the leaf begins.
    const stalk = curve([x + 260, 900], [x + 240, y + 60], [x, y], 12)
    return {
      stem: drawStem(stalk, behind(mix(variety.colour, '#86a05a', 0.4)), size * 0.035, size * 0.022),
      leaf: drawLeaf(variety.shape, skin, pose, chance),
    }
  }
  // The main leaf comes last, to lie over the others.
  const sprigs = [
    leaf(1130, 60, 560, 3.5, 0.72),
    leaf(640, 330, 420, 3.7, 0.78),
    leaf(1120, 420, 520, 2.6, 0.5),
    leaf(880 + chance.between(-20, 40), 190, 700, chance.between(3.3, 3.6), 0),
  ]
  return backdrop(lighter(ground, 0.07), darker(ground, 0.12)) + drawSprigs(sprigs, 'leaf').behind
}
