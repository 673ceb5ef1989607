import type { UnknownAction } from '@reduxjs/toolkit'
import { deepMergeEntities } from '../domain/records/entities.ts'
import type { Entities, Listing } from '../domain/records/records.ts'
import { action } from './actions.ts'
import { deleteToken } from './session.ts'

export type Changes = { readonly [K in keyof Entities]?: (now: Entities[K]) => Entities[K] }

/** Rewrites kinds of `entities` directly; a kind whose function returns what it got stays as it is. */
export const updateRecords = action('RECORDS_UPDATED', (changes: Changes) => ({ changes }))

/** Whoever still holds the record must not offer it: not to buyers, and not to its seller to go on with. */
export const listingGone = (id: string) =>
  updateRecords({ listings: now => deepMergeEntities(now, id, { deleted: true }) })

const initial: Entities = { listings: {}, users: {}, bookings: {}, reviews: {}, conversations: {}, myUser: {} }

/** Orders, conversations, drafts and the person's own record go; what everybody may see stays. */
const afterSignOut = ({ listings, users, reviews }: Entities): Entities => ({
  ...initial,
  users,
  reviews,
  listings: Object.fromEntries(
    Object.entries(listings).flatMap(([id, listing]) => (listing.state === 'draft' ? [] : [[id, asForAll(listing)]])),
  ),
})

/** An own one also tells the home of its seller. */
function asForAll(listing: Listing): Listing {
  if (!listing.privateData) return listing
  const { privateData: _privateData, ...others } = listing
  return others
}

export function entities(state = initial, taken: UnknownAction): Entities {
  if (deleteToken.match(taken)) return afterSignOut(state)
  if (!updateRecords.match(taken)) return state
  let next: Entities | undefined
  for (const kind of Object.keys(taken.changes) as (keyof Entities)[]) {
    const change = taken.changes[kind] as ((now: unknown) => unknown) | undefined
    const records = change?.(state[kind]) ?? state[kind]
    if (records !== state[kind]) next = { ...(next ?? state), [kind]: records }
  }
  return next ?? state
}
