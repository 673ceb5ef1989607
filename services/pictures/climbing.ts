import type { Chance } from './chance.ts'
import { darker, lighter, mix } from './colour.ts'
import type { Genus, Variety } from './genera.ts'
import { drawLeaf } from './leaf.ts'
import { curve } from './path.ts'
import { drawStem } from './sprig.ts'
import type { Bed, Sprig } from './sprig.ts'

const moss = '#8a6f4c'

const drawPole = (x: number, top: number, bottom: number, half: number, chance: Chance) => {
  let tufts = ''
  for (let y = top + 12; y < bottom; y += 11)
    for (let column = -2; column <= 2; column++)
      tufts += `M${(x + column * half * 0.38 + chance.between(-4, 4)).toFixed(1)} ${(y + chance.between(-4, 4)).toFixed(1)}l${chance.between(-7, 7).toFixed(1)} ${chance.between(4, 9).toFixed(1)}`
  return (
    `<linearGradient id="pole"><stop stop-color="${lighter(moss, 0.12)}"/>` +
    `<stop offset="1" stop-color="${darker(moss, 0.35)}"/></linearGradient>` +
    `<path d="M${x - half} ${bottom}V${top + half}a${half} ${half * 0.8} 0 0 1 ${half * 2} 0V${bottom}Z" fill="url(#pole)"/>` +
    `<path d="${tufts}" fill="none" stroke="${lighter(moss, 0.35)}" stroke-opacity=".55" stroke-width="2.4" stroke-linecap="round"/>`
  )
}

/** One stem up a mossy pole, with leaves to both sides. */
export const climbing = (genus: Genus, variety: Variety, bed: Bed, chance: Chance): Sprig[] => {
  const count = chance.whole(...genus.leaves)
  const size = chance.between(...genus.size)
  const top = chance.between(220, 290)
  const half = chance.between(20, 27)
  const stalk = mix(variety.colour, '#7d9a55', 0.4)
  const first = chance.whole(0, 1)
  const height = (share: number) => bed.y - 50 - share * (bed.y - 60 - top)
  const wind = (share: number) => bed.x + Math.sin(share * 9 + first) * half * 0.5
  const vine = Array.from({ length: 14 }, (_, step) => [wind(step / 13), step ? height(step / 13) : bed.y + 4] as const)
  const leaves = Array.from({ length: count }, (_, index): Sprig => {
    const share = 1 - index / (count - 1)
    const side = (index + first) % 2 ? 1 : -1
    const [fromX, fromY] = [wind(share), height(share)]
    const isFront = index % 4 === 2
    const reach = index === 0 ? 8 : isFront ? 14 : chance.between(40, 100) * (1.1 - share * 0.4)
    const [x, y] = [bed.x + side * reach, fromY - chance.between(20, 55)]
    const turn = index === 0 ? side * 0.35 : side * (isFront ? chance.between(2.4, 2.9) : chance.between(1.5, 2.5))
    const colour = share > 0.8 ? lighter(variety.colour, 0.16) : darker(variety.colour, 0.1 * share)
    const leaf = drawLeaf(
      variety.shape,
      { ...variety, colour },
      {
        x,
        y,
        turn,
        size: size * (1.05 - share * 0.36),
        roll: chance.between(-0.5, 0.5),
        curl: chance.between(0.4, 1),
        sweep: chance.between(-0.12, 0.12),
      },
      chance,
    )
    return {
      stem: drawStem(curve([fromX, fromY], [fromX + side * reach * 0.4, y - 12], [x, y], 6), stalk, 8, 5),
      leaf,
      isOverPot: leaf.box[3] > bed.y,
    }
  })
  return [{ stem: drawPole(bed.x, top, bed.y + 6, half, chance) + drawStem(vine, stalk, 11, 7) }, ...leaves]
}
