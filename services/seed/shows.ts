/*
 * Builds the put orders for the shows, then those of the rooms and one for the host. Times are
 * offsets such as `-25m`, so a show is on air or ahead whenever the data are seeded. The host's
 * record repeats the on-air state of `show-on-air` and points to it by its named id, so both have
 * to change together.
 */
import type { Data } from '../../app/domain/records/records.ts'
import { namedId } from '../ids.ts'
import { staged } from '../live/onAir.ts'
import { film } from '../media/film.ts'
import type { PutOrder } from './put.ts'
import { roomSeeds } from './rooms.ts'

/**
 * The defaults come first, so a value passed in wins over them. `publicData` is taken out of the
 * rest because spreading it whole would replace the object and lose its `type`.
 */
const show = (id: string, cover: string, { publicData, ...values }: Data & { publicData: Data }): PutOrder => ({
  kind: 'listing',
  id,
  values: { author: 'holly', cover, ...values, publicData: { type: 'live', ...publicData } },
})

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
  ...roomSeeds(),
  {
    kind: 'user',
    id: 'holly',
    values: { publicData: { ...staged('-0s'), lastLiveId: namedId('listings', 'show-on-air') } },
  },
]
