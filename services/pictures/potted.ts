/*
 * Turns the name of a genus into a finished plant in its pot. The variety is picked and tinted
 * first, then the pot is drawn, because the growth for the genus's habit starts from that pot. The
 * sprigs come back in two layers, which are stacked with the two of the pot so that some foliage
 * lies behind its front and some before it.
 */
import type { Chance } from './chance.ts'
import { climbing } from './climbing.ts'
import { mix } from './colour.ts'
import { genusOf } from './genera.ts'
import type { Genus, Variety } from './genera.ts'
import { drawPot } from './pot.ts'
import type { Pot } from './pot.ts'
import { drawSprigs } from './sprig.ts'
import { trailing } from './trailing.ts'
import { upright } from './upright.ts'

/** A plant in its pot, 800 wide and 1000 high. */
export interface Potted {
  pot: Pot
  /** The foot of the pot. */
  bottom: number
  hangs: boolean
  variety: Variety
  /** All leaves as one path, to throw on a wall. */
  silhouette: string
  drawing: string
}

/** No two plants of a variety have quite the same green. */
const tinges = ['#8db04c', '#2c6f7c', '#1d3d38', '#4f9a62', '#a3a058'] as const

/**
 * Keyed by `habit`; the wrappers give all three one signature, though `trailing` needs an extra
 * number.
 */
const growths = {
  upright: (genus: Genus, variety: Variety, pot: Pot, chance: Chance) => upright(genus, variety, pot, chance),
  climbing: (genus: Genus, variety: Variety, pot: Pot, chance: Chance) => climbing(genus, variety, pot, chance),
  trailing: (genus: Genus, variety: Variety, pot: Pot, chance: Chance) => trailing(genus, variety, pot, 470, chance),
}

export const drawPotted = (genusName: string, id: string, chance: Chance): Potted => {
  const genus = genusOf(genusName)
  const kind = chance.pick(genus.varieties)
  // A copy, so the shared variety keeps its own colour. A pure one gets a share of 0.
  const variety = { ...kind, colour: mix(kind.colour, chance.pick(tinges), kind.isPure ? 0 : chance.between(0, 0.2)) }
  const hangs = genus.habit === 'trailing'
  // A hanging plant has 475 units below its pot, a standing one 70.
  const bottom = hangs ? 525 : 930
  const pot = drawPot(`${id}-pot`, 400, bottom, chance.between(205, 265), chance)
  const sprigs = growths[genus.habit](genus, variety, pot, chance)
  const { behind, before } = drawSprigs(sprigs, id)
  return {
    pot,
    bottom,
    hangs,
    variety,
    silhouette: sprigs.map(({ leaf }) => leaf?.outline ?? '').join(''),
    drawing: pot.back + behind + pot.front + before,
  }
}
