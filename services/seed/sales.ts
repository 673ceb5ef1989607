import type { PutOrder } from './put.ts'
import { speciesByGenus } from './species.ts'

const sellers = ['sage', 'fern', 'linden']

/** From $8 to $450, most of them low, as in a real shop. */
const prices = [
  800, 1000, 1200, 1500, 1800, 2000, 2400, 2800, 3200, 3500, 3900, 4500, 5000, 5500, 6000, 6900, 7500, 8900, 10_000,
  11_500, 12_500, 15_000, 17_500, 20_000, 20_500, 24_000, 28_000, 32_500, 37_500, 40_000, 42_500, 45_000,
]

const plantTypes = ['plant', 'plant', 'cutting', 'plant', 'seedling', 'plant', 'tissue-culture', 'seed-corm']
const roots = ['yes-terrestrial', 'yes-terrestrial', 'yes-aerial-only', 'no']

const care: Readonly<Record<string, string>> = {
  alocasia: 'Wants bright light, an airy mix and a short dry spell between waterings.',
  anthurium: 'Loves humidity above 60 % and a chunky mix that never stays soggy.',
  hoyas: 'Easy on a bright shelf. Let it dry out well, and leave old flower stalks on.',
  monstera: 'Give it a pole to climb and the leaves will get larger with every node.',
  philodendron: 'Climbs readily and forgives a missed watering.',
  rhaphidophora: 'A fast climber that shingles or splits once it finds a board.',
  scindapsus: 'Tolerates shade, but shows more silver near a window.',
  syngonium: 'Grows quickly; cut it back to keep it full.',
}

/** Anthuriums are told apart by their two parents. Each pair occurs twice, so that similar plants can be found. */
const parents = [
  ['crystallinum', 'magnificum'],
  ['warocqueanum', 'luxurians'],
  ['papillilaminum', 'forgetii'],
  ['regale', 'besseae'],
  ['villenaorum', 'ace of spades'],
  ['clarinervium', 'veitchii'],
]

/** 96 sales in stock: each featured genus with twelve species, spread over three sellers. */
export const saleSeeds = (): PutOrder[] =>
  Object.entries(speciesByGenus).flatMap(([genus, names], row) =>
    names.map((species, column): PutOrder => {
      const n = row * names.length + column
      const pair = parents[column % parents.length]!
      const plantType = plantTypes[(row + column) % plantTypes.length]!
      // The strides share no factor with the lengths, so every list is used up evenly.
      const isViewed = (n * 5) % 96 < 20
      return {
        kind: 'listing',
        id: `${genus}-${species.toLowerCase().replaceAll(' ', '-')}`,
        values: {
          author: sellers[n % sellers.length],
          price: prices[(n * 7 + row) % prices.length],
          stock: 1 + ((n * 5) % 6),
          createdAt: `-${6 + n * 17}h`,
          description: `${care[genus]} You get the plant in the photo, packed with damp moss and a heat pack in winter.`,
          publicData: {
            genus,
            species,
            tradeName: species,
            plantType,
            rooted: plantType === 'cutting' || plantType === 'seed-corm' ? 'no' : roots[column % roots.length],
            variegation: /albo|aurea|variegata|splash|constellation|tricolor|batik|flame/i.test(species) ? 'yes' : 'no',
            importedRecently: n % 11 === 0 ? 'yes' : 'no',
            canMakeOffers: n % 4 !== 0,
            canPayWithKlarna: n % 3 === 1,
            ...(genus === 'anthurium' && { hybrid: 'yes', parentSpeciesA: pair[0], parentSpeciesB: pair[1] }),
          },
          metadata: {
            totalViews: 4 + ((n * 13) % 60),
            viewsByCurrentDay: isViewed ? 3 + ((n * 7) % 40) : 0,
            ...(n % 8 === row && { featured: true }),
          },
        },
      }
    }),
  )
