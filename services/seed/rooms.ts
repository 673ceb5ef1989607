import type { Data } from '../../app/domain/records/records.ts'
import { namedId } from '../ids.ts'
import { imageAddress } from '../marketplace/images.ts'
import { type LivePlant, livePlant, savedPlant } from './livePlants.ts'
import type { PutOrder } from './put.ts'

/** A line as its writer's device sent it. */
const line = (username: string, message: string, createdAt: string, more: Data = {}): Data => ({
  message,
  userId: namedId('users', username),
  displayName: username,
  avatarUrl: imageAddress({ id: namedId('portrait', username) }, 'http://localhost'),
  isVerified: username === 'holly',
  isModerator: false,
  type: 'user',
  createdAt,
  ...more,
})
const question = line('plantlover', 'Does the Veitchii ship with its pot?', '-3m')

/** The plants of a show, since when they are in it, and what else was said and done there so far. */
const room = (show: string, since: string, plants: readonly LivePlant[], more: Data = {}): PutOrder[] => [
  ...plants.map(plant => livePlant(show, since, plant)),
  { kind: 'show', id: show, values: { plants: plants.map(plant => savedPlant(show, since, plant)), ...more } },
]

export const roomSeeds = (): PutOrder[] => [
  ...room(
    'show-on-air',
    '-1d',
    [
      { id: 'live-small', genus: 'hoyas', species: 'Krohniana', price: 2000, stock: 2, size: 'small', isPinned: true },
      { id: 'live-small-2', genus: 'scindapsus', species: 'Moonlight', price: 2000, stock: 2, size: 'small' },
      { id: 'live-large', genus: 'anthurium', species: 'Veitchii', price: 6000, stock: 1, size: 'xlarge' },
      {
        id: 'live-auction',
        genus: 'philodendron',
        species: 'Verrucosum',
        price: 2500,
        stock: 1,
        size: 'small',
        auctionTimer: '60',
      },
      { id: 'live-sold', genus: 'monstera', species: 'Peru', price: 2000, stock: 0, size: 'small' },
    ],
    {
      startedAt: '-25m',
      recording: { resourceId: 'seeded', sid: 'seeded' },
      onScreen: namedId('listings', 'live-small'),
      note: 'Everything from one show travels in one box. Parcels leave on Monday.',
      chat: [
        line('moss', 'Just Joined', '-6m', { type: 'system', event: 'join' }),
        line('clover', 'Those leaves!', '-5m'),
        question,
        line('holly', 'It does, wrapped twice.', '-2m'),
      ],
      pinnedChat: { ...question, type: 'pinned' },
    },
  ),
  ...room('show-soon', '-1d', [
    { id: 'soon-small', genus: 'syngonium', species: 'Mojito', price: 1800, stock: 1, size: 'small' },
    { id: 'soon-small-2', genus: 'rhaphidophora', species: 'Cryptantha', price: 2400, stock: 1, size: 'small' },
  ]),
  ...room('show-coming', '-1d', []),
  ...room(
    'show-replay',
    '-10d',
    [
      { id: 'replay-small', genus: 'monstera', species: 'Adansonii', price: 2000, stock: 0, size: 'medium' },
      { id: 'replay-small-2', genus: 'monstera', species: 'Siltepecana', price: 2000, stock: 0, size: 'medium' },
    ],
    { startedAt: '-9d' },
  ),
]
