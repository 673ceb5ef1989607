import type { Data } from '../../app/domain/records/records.ts'
import { bidEntry } from '../marketplace/bidHistory.ts'
import type { User } from '../records.ts'
import type { PutOrder } from './put.ts'

const plant = (id: string, genus: string, species: string, values: Data & { publicData?: Data } = {}): PutOrder => ({
  kind: 'listing',
  id,
  values: { ...values, publicData: { genus, species, tradeName: species, ...values.publicData } },
})

type Bid = readonly [username: string, amount: number, date: string, type?: 'auto']

/** The bids of an auction, newest first. */
const bids = (list: readonly Bid[], userOf: (name: string) => User) =>
  list.map(([username, amount, date, type]) => bidEntry(userOf(username), amount, date, type))

const auction = { type: 'auction', canMakeOffers: false }
const closed = { ...auction, closedAuction: true, closedAuctionInt: 1 }
const flatBox = { length: '14', width: '14', height: '14', weight: '1' }
const invoice = { isPrivate: true, isQuickSell: true, hasFullFeesForSeller: false, rooted: 'no' }

/** The listings that tests call by name. */
export const listingSeeds = (userOf: (name: string) => User): PutOrder[] => [
  plant('pink-princess', 'philodendron', 'Pink Princess', {
    createdAt: '-3h',
    price: 5000,
    stock: 3,
    // The second one came out pink.
    photos: [2, 1, 3, 4],
    description:
      'A well rooted Pink Princess with balanced pink on every leaf. She stands 12 inches tall in a 5 inch pot and is putting out a new leaf.\n\nShips Monday to Wednesday, so that no plant spends the weekend in a warehouse. Message me for photos of the roots.',
    publicData: { variegation: 'yes', canMakeOffers: true },
    metadata: { featured: true, totalViews: 214, viewsByCurrentDay: 48 },
  }),
  plant('single', 'monstera', 'Mint', {
    createdAt: '-9h',
    price: 5000,
    stock: 1,
    photos: 2,
    description: 'The only one I have: a mint variegated Monstera with three leaves.',
    publicData: { variegation: 'yes', canMakeOffers: false },
  }),
  plant('sold-out', 'anthurium', 'Queen of Hearts', {
    createdAt: '-12d',
    price: 9000,
    stock: 0,
    description: 'All gone for now. The next seedlings are ready in spring.',
    publicData: { hybrid: 'yes', parentSpeciesA: 'warocqueanum', parentSpeciesB: 'luxurians' },
  }),
  plant('no-stock', 'hoyas', 'Latifolia', {
    createdAt: '-14d',
    price: 2600,
    stock: null,
    description: 'Sarawak form with large leaves.',
  }),
  plant('no-photo', 'scindapsus', 'Silver Splash', {
    createdAt: '-15d',
    price: 1900,
    stock: 2,
    photos: 0,
    description: 'Photos follow when the light is better.',
  }),
  plant('large-box', 'philodendron', 'Pastazanum', {
    createdAt: '-16d',
    price: 14_000,
    stock: 2,
    photos: 3,
    description: 'A big crawler with leaves as wide as a dinner plate. Ships in a 14 inch box.',
    publicData: { shippingPackage: flatBox },
  }),
  plant('pay-in-4', 'alocasia', 'Pink Dragon Albo', {
    createdAt: '-17d',
    price: 18_000,
    stock: 2,
    photos: 2,
    description: 'Stable variegation, four leaves.',
    publicData: { variegation: 'yes', canPayWithKlarna: true },
  }),
  plant('full-fees', 'syngonium', 'Strawberry Ice', {
    createdAt: '-18d',
    price: 4000,
    stock: 4,
    description: 'The price is the price: I pay the fees.',
    publicData: { variegation: 'yes', hasFullFeesForSeller: true },
  }),
  plant('auction-running', 'monstera', 'Albo Half Moon', {
    createdAt: '-2d',
    price: 2000,
    stock: 1,
    photos: 3,
    description: 'Half moon top cutting with two leaves and aerial roots. The reserve is fair.',
    leader: { userId: userOf('moss').id, maximum: 5000 },
    publicData: {
      ...auction,
      variegation: 'yes',
      plantType: 'cutting',
      rooted: 'yes-aerial-only',
      currentAmount: 3100,
      reservePrice: 8000,
      auctionDate: '+3h',
    },
    metadata: {
      totalViews: 96,
      viewsByCurrentDay: 31,
      bidHistory: bids(
        [
          ['moss', 3100, '-40m', 'auto'],
          ['plantlover', 3000, '-40m'],
          ['moss', 2100, '-5h'],
        ],
        userOf,
      ),
    },
  }),
  plant('auction-ending', 'philodendron', 'Spiritus Sancti', {
    createdAt: '-3d',
    price: 2500,
    stock: 1,
    photos: 2,
    description: 'A young Spiritus Sancti, no reserve above the starting price.',
    publicData: { ...auction, reservePrice: 2500, auctionDate: '+2m' },
  }),
  plant('auction-sold', 'anthurium', 'Delta Force', {
    createdAt: '-8d',
    price: 3000,
    stock: 0,
    description: 'Well established, with dark new leaves.',
    leader: { userId: userOf('iris').id, maximum: 7000 },
    publicData: { ...closed, currentAmount: 6100, reservePrice: 4000, auctionDate: '-20h' },
    metadata: {
      bidHistory: bids(
        [
          ['iris', 6100, '-21h', 'auto'],
          ['reed', 6000, '-21h'],
          ['iris', 4000, '-30h'],
        ],
        userOf,
      ),
    },
  }),
  plant('auction-under-reserve', 'alocasia', 'Serendipity', {
    createdAt: '-9d',
    price: 2000,
    stock: 0,
    description: 'Compact plant with thick, mottled leaves.',
    leader: { userId: userOf('iris').id, maximum: 3500 },
    publicData: { ...closed, currentAmount: 2100, reservePrice: 9000, auctionDate: '-26h' },
    metadata: { bidHistory: bids([['iris', 2100, '-28h']], userOf) },
  }),

  plant('draft', 'hoyas', 'Undulata', { createdAt: '-1d', state: 'draft', price: 3300, stock: 1 }),
  plant('closed', 'rhaphidophora', 'Tetrasperma Variegata', {
    createdAt: '-40d',
    state: 'closed',
    price: 16_000,
    stock: 2,
    publicData: { variegation: 'yes' },
  }),
  plant('invoice-ann', 'monstera', 'Albo cutting', {
    createdAt: '-6h',
    price: 2500,
    stock: 4,
    publicData: {
      ...invoice,
      groupId: 'Ann',
      extraListings: [
        {
          title: 'Philodendron Melanochrysum 🌱',
          description: '',
          genus: 'philodendron',
          species: 'Melanochrysum',
          quantity: 1,
          price: { amount: 12_500, currency: 'USD' },
          publicData: { genus: 'philodendron', species: 'Melanochrysum', type: 'sell' },
        },
      ],
    },
  }),
  plant('invoice-bob', 'scindapsus', 'Jade Satin', {
    createdAt: '-4d',
    price: 3000,
    stock: 0,
    publicData: { ...invoice, groupId: 'Bob' },
  }),

  plant('own-shipping', 'syngonium', 'Milk Confetti', {
    author: 'sage',
    createdAt: '-19d',
    price: 2200,
    stock: 3,
    description: 'Pick up in Miami, or I bring it over if you live nearby.',
    publicData: { variegation: 'yes', ownShipping: true },
  }),
  plant('free-shipping', 'hoyas', 'Carnosa Compacta Regalis', {
    author: 'sage',
    createdAt: '-20d',
    price: 6500,
    stock: 3,
    description: 'Shipping is on me.',
    publicData: { variegation: 'yes', ownPlatformShipping: true },
  }),
  plant('us-only', 'anthurium', 'Red Crystallinum', {
    author: 'sage',
    createdAt: '-21d',
    price: 7000,
    stock: 3,
    photos: 2,
    description: 'I ship within the United States only.',
    publicData: {
      allowedShippingCountries: ['US'],
      hybrid: 'yes',
      parentSpeciesA: 'crystallinum',
      parentSpeciesB: 'magnificum',
    },
  }),
  plant('instant', 'philodendron', 'Birkin', {
    author: 'sage',
    createdAt: '-22d',
    price: 1800,
    stock: 5,
    description: 'Ready to ship the same day.',
    metadata: { instant: true },
  }),
  plant('bare', 'scindapsus', 'Pictus', { author: 'sage', createdAt: '-23d', price: 1400, stock: 2 }),
]
