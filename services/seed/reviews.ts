import { namedId } from '../ids.ts'
import { film } from '../media/film.ts'
import type { PutOrder } from './put.ts'

const photo = '\n\n\n<photo>http://localhost/services/media/reviews/photo.png</photo>'
const filmed = `\n\n\n<video>${film}</video>`

const reviews: readonly [seller: string, buyer: string, rating: number, since: string, content: string][] = [
  [
    'rowan',
    'moss',
    5,
    '-18d',
    `Arrived in two days, warm and without a single broken leaf. The roots fill the pot.${photo}`,
  ],
  ['rowan', 'ivy', 5, '-47d', 'Exactly the plant in the photos. Rowan also answered my questions about light.'],
  [
    'rowan',
    'plantlover',
    4,
    '-95d',
    'Lovely variegation. One lower leaf was yellow after the journey, a new one is on its way.',
  ],
  ['sage', 'reed', 5, '-30d', `Packed like a present. The cutting rooted within three weeks.${filmed}`],
  ['sage', 'clover', 4, '-61d', 'Healthy plant, a little smaller than I thought. I would buy here again.'],
]

export const reviewSeeds = (): PutOrder[] =>
  reviews.map(([seller, buyer, rating, createdAt, content]) => ({
    kind: 'review',
    id: namedId('reviews', `${seller} by ${buyer}`),
    values: {
      author: buyer,
      subject: seller,
      rating,
      createdAt,
      content,
    },
  }))
