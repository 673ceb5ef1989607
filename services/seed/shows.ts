import type { Data } from '../../app/domain/records/records.ts'
import { namedId } from '../ids.ts'
import { staged } from '../live/onAir.ts'
import { film } from '../media/film.ts'
import { imageAddress } from '../marketplace/images.ts'
import { type LivePlant, livePlant, savedPlant } from './livePlants.ts'
import type { PutOrder } from './put.ts'

const show = (id: string, cover: string, { publicData, ...values }: Data & { publicData: Data }): PutOrder => ({
  kind: 'listing',
  id,
  values: { author: 'holly', cover, ...values, publicData: { type: 'live', ...publicData } },
})

/** What is sold in each show. */
const plants: Readonly<Record<string, readonly LivePlant[]>> = {
  'show-on-air': [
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
  'show-soon': [
    { id: 'soon-small', genus: 'syngonium', species: 'Mojito', price: 1800, stock: 1, size: 'small' },
    { id: 'soon-small-2', genus: 'rhaphidophora', species: 'Cryptantha', price: 2400, stock: 1, size: 'small' },
  ],
  'show-replay': [
    { id: 'replay-small', genus: 'monstera', species: 'Adansonii', price: 2000, stock: 0, size: 'medium' },
    { id: 'replay-small-2', genus: 'monstera', species: 'Siltepecana', price: 2000, stock: 0, size: 'medium' },
  ],
}
const listed = { 'show-on-air': '-1d', 'show-soon': '-1d', 'show-replay': '-10d' }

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

/** What was said and done in the shows so far. */
const rooms: Readonly<Record<string, Data>> = {
  'show-on-air': {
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
  'show-replay': { startedAt: '-9d' },
}

/** Shows of one host: one that goes on, two that will, and one to look at again. */
export const showSeeds = (): PutOrder[] => [
  show('show-on-air', 'poster-greenhouse-live', {
    title: 'Rare aroids from the greenhouse',
    description: 'Velvet leaves, fresh cuttings and one auction. Ask me anything while I pack.',
    createdAt: '-5d',
    publicData: { liveDate: '-25m', audience: 37, audienceMax: 52, ...staged('-0s') },
  }),
  show('show-soon', 'poster-window-live', {
    title: 'Five small plants for small windows',
    description: 'A quick show: five plants under $30 that stay compact.',
    createdAt: '-4d',
    publicData: { liveDate: '+2m' },
  }),
  show('show-coming', 'poster-monstera-live', {
    title: 'Monstera night',
    description: 'Albo, Thai Constellation and Burle Marx Flame, from cutting to full pot.',
    createdAt: '-6d',
    publicData: { liveDate: '+73h' },
    metadata: { liveFeatured: true },
  }),
  show('show-replay', 'poster-repotting-live', {
    title: 'Repotting hour',
    description: 'How I move a plant into a larger pot without losing a leaf.',
    createdAt: '-15d',
    publicData: { liveDate: '-9d', isFinished: true, audienceMax: 118 },
    metadata: { hasLiveReplay: true, liveReplayUrls: [film] },
  }),
  ...Object.entries(listed).flatMap(([id, createdAt]) => [
    ...plants[id]!.map(plant => livePlant(id, createdAt, plant)),
    { kind: 'show', id, values: { plants: plants[id]!.map(plant => savedPlant(id, createdAt, plant)), ...rooms[id] } },
  ]),
  {
    kind: 'user',
    id: 'holly',
    values: { publicData: { ...staged('-0s'), lastLiveId: namedId('listings', 'show-on-air') } },
  },
]
