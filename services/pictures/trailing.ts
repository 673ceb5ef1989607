import type { Chance } from './chance.ts'
import { darker, lighter, mix } from './colour.ts'
import { drawUmbel } from './flower.ts'
import type { Genus, Variety } from './genera.ts'
import { drawLeaf } from './leaf.ts'
import type { Point } from './path.ts'
import { drawStem } from './sprig.ts'
import type { Bed, Sprig } from './sprig.ts'

/** Where vines leave the pot, from -1 at its left to 1 at its right: mostly beside it, so that the pot shows. */
const exits = [-1, 0.96, -0.66, 1.08, 0.4, -1.12, 0.7]

/** Rows of the cushion from back to front: lean of the first and last leaf, distance from the soil, number. */
const rows = [
  [1.2, 0.36, 5],
  [1.35, 0.18, 4],
  [1, 0.08, 5],
] as const

/** Vines that spill over the rim, below a cushion of leaves. */
export const trailing = (genus: Genus, variety: Variety, bed: Bed, room: number, chance: Chance): Sprig[] => {
  const size = chance.between(...genus.size)
  const stalk = mix(variety.colour, '#8a9a58', 0.45)
  const vines = chance.whole(...genus.leaves)
  const mirror = chance.is(0.5) ? 1 : -1
  const blossom = genus.flowers && chance.pick(genus.flowers)
  const grow = (x: number, y: number, turn: number, scale: number, shade: number) =>
    drawLeaf(
      variety.shape,
      { ...variety, colour: shade > 0 ? darker(variety.colour, shade) : lighter(variety.colour, -shade) },
      {
        x,
        y,
        turn,
        size: size * scale,
        roll: chance.between(-0.6, 0.6),
        curl: chance.between(0.3, 0.9),
        sweep: chance.between(-0.1, 0.1),
      },
      chance,
    )

  const hanging = exits.slice(0, vines).flatMap((exit, vine): Sprig[] => {
    const across = exit * mirror
    const length = room * (Math.abs(exit) < 0.8 ? chance.between(0.3, 0.5) : vine ? chance.between(0.5, 0.85) : 1)
    const [drift, sway, phase] = [across * chance.between(10, 70), chance.between(8, 18), chance.between(0, 6)]
    const rim: Point = [bed.x + across * bed.width * 0.52, bed.y + Math.max(0, 1 - Math.abs(across)) * bed.width * 0.08]
    const at = (down: number): Point => {
      const share = Math.sqrt(down / room)
      return [rim[0] + (drift + Math.sin(phase + down / 80) * sway) * share, rim[1] + down]
    }
    const nodes = Math.max(2, Math.round(length / (size * 0.62)))
    const flowering = blossom && chance.is(0.35) ? chance.whole(1, nodes - 1) : -1
    const line: Point[] = Array.from({ length: 9 }, (_, step) => at((step / 8) * length))
    const sprigs: Sprig[] = [
      { stem: drawStem([[bed.x + across * bed.width * 0.3, bed.y], ...line], stalk, 6, 3), isOverPot: true },
    ]
    for (let node = nodes; node > 0; node--) {
      const [x, y] = at((node / nodes) * length)
      const side = (node + vine) % 2 ? 1 : -1
      const young = node / nodes
      const turn = Math.PI - side * (node === nodes ? 0.15 : chance.between(0.6, 1.2))
      const leaf = grow(x + side * 3, y, turn, (1.05 - young * 0.4) * chance.between(0.92, 1.08), 0.08 - young * 0.2)
      sprigs.push({ stem: '', leaf, isOverPot: true })
      if (node === flowering)
        sprigs.push({
          stem: '',
          flower: drawUmbel(x - side * size * 0.3, y + size * 0.3, size * 0.4, blossom!, chance),
          isOverPot: true,
        })
    }
    return sprigs
  })

  const cushion = rows.map(([width, reach, count], row) =>
    Array.from({ length: count }, (_, index): Sprig => {
      const lean = width * ((2 * index) / (count - 1) - 1) + chance.between(-0.12, 0.12)
      const x = bed.x + Math.sin(lean) * bed.width * (0.2 + row * 0.1)
      const y = bed.y - 6 - Math.cos(lean) * size * reach * 1.3
      const stem = row
        ? ''
        : drawStem(
            [
              [bed.x + lean * 18, bed.y + 4],
              [bed.x + lean * 30, bed.y - 12],
              [x, y],
            ],
            stalk,
            7,
            4,
          )
      // The back row points away, the front row nods over the rim.
      const turn = (row < 2 ? lean * (1 + row * 0.6) : Math.PI - lean * 1.3) + chance.between(-0.25, 0.25)
      const scale = chance.between(0.95, 1.15) - row * 0.06
      return { stem, leaf: grow(x, y, turn, scale, 0.2 - row * 0.1), isOverPot: row > 0 }
    }),
  )
  return [...cushion[0]!, ...hanging, ...cushion.slice(1).flat()]
}
