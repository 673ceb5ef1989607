import { randomUUID } from 'node:crypto'
import { deepMerge } from '../../app/domain/records/merge.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { invalid } from '../http/refusal.ts'
import { idOf, isUuid } from '../ids.ts'
import { saveListing, saveUser } from '../marketplace/keep.ts'
import { newShow } from '../live/shows.ts'
import type { Kind, Kinds } from '../records.ts'
import type { Services } from '../services.ts'
import { makeListing, readListing } from './makeListing.ts'
import { makeMessage, readMessage } from './makeMessage.ts'
import { makeOrder, readOrder } from './makeOrder.ts'
import { makeReview, readReview } from './makeReview.ts'
import { makeUser, readUser } from './makeUser.ts'
import { withTimes } from './times.ts'

/** How records of a kind come about: sound ones, with all that other records expect of them. */
interface Maker<K extends Kind> {
  /** Their ids are made from their names; all others are found by the id they were given. */
  readonly isNamed?: true
  /** Turns the short forms that an order may use into the stored ones. */
  readonly read?: (values: Data) => Data
  readonly make: (id: string, values: Data, services: Services) => Kinds[K]
  readonly save?: (services: Services, record: Kinds[K]) => void
}

const asGiven = { make: (id: string, values: Data) => ({ ...values, id }) as never }

const makers: { readonly [K in Kind]: Maker<K> } = {
  users: {
    isNamed: true,
    read: readUser,
    make: makeUser,
    save: ({ store }, user) => void saveUser(store, user),
  },
  listings: {
    isNamed: true,
    read: readListing,
    make: makeListing,
    save: ({ store }, listing) => void saveListing(store, listing),
  },
  orders: { isNamed: true, read: readOrder, make: makeOrder },
  messages: { read: readMessage, make: makeMessage },
  reviews: { read: readReview, make: makeReview },
  // A show is a listing, and has its id.
  shows: { isNamed: true, make: (id, values) => ({ ...newShow(id), ...values }) },
  images: asGiven,
  uploads: asGiven,
  mails: asGiven,
  tokens: asGiven,
  tickets: asGiven,
  cards: asGiven,
  detailsTokens: asGiven,
  setupIntents: asGiven,
  intents: asGiven,
  links: asGiven,
  pages: asGiven,
  places: asGiven,
  genuses: asGiven,
  settings: asGiven,
  maintenances: asGiven,
  updates: asGiven,
  events: asGiven,
}
const kinds = Object.keys(makers) as Kind[]

export const isKind = (name: string): name is Kind => Object.hasOwn(makers, name)

/** The ids of the records that have names, by kind and name. */
export const namedIds = ({ store }: Services) =>
  Object.fromEntries(
    kinds
      .filter(kind => makers[kind].isNamed)
      .map(kind => {
        const records = store.all(kind) as { id: string; name?: string }[]
        return [kind, Object.fromEntries(records.filter(({ name }) => name).map(({ name, id }) => [name, id]))]
      }),
  )

/** Null takes a field away, at any depth. */
const withoutNulls = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(withoutNulls)
  if (typeof value !== 'object' || value === null) return value
  const kept = Object.entries(value).filter(([, inner]) => inner !== null)
  return Object.fromEntries(kept.map(([key, inner]) => [key, withoutNulls(inner)]))
}

/** Settings and content of which there is only one each. */
const singles = ['fees', 'rates', 'intl-shipping-address', 'live-maintenance', 'mobile-home-page', 'mobile-feed']

const write = <K extends Kind>(services: Services, kind: K, id: string, given: Data): string => {
  const maker: Maker<K> = makers[kind]
  const values = maker.read?.(given) ?? given
  const before = services.store.get(kind, id)
  const merged = before ? deepMerge(before, values) : maker.make(id, values, services)
  const record = withoutNulls(merged) as Kinds[K]
  if (maker.save) maker.save(services, record)
  else services.store.save(kind, record)
  return id
}

export interface PutOrder {
  readonly kind?: string
  readonly id?: string
  readonly values?: Data
}

/** Makes a record, or changes one. `id` may also be the name of a record. */
export const put = (services: Services, { kind = '', id, values = {} }: PutOrder): string => {
  const timed = withTimes(values, services.clock.now()) as Data
  if (singles.includes(kind)) return write(services, 'settings', kind, timed)
  const plural = kinds.find(name => name === kind || name === `${kind}s` || name === `${kind}es`)
  if (!plural) throw invalid(`kind: one of ${[...kinds, ...singles].join(', ')}.`)
  if (!id) return write(services, plural, typeof values.slug === 'string' ? values.slug : randomUUID(), timed)
  if (!makers[plural].isNamed) return write(services, plural, id, timed)
  return write(
    services,
    plural,
    idOf(plural === 'shows' ? 'listings' : plural, id),
    isUuid(id) ? timed : { name: id, ...timed },
  )
}
