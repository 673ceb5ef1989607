import type { Table } from './entities.ts'
import { deepMerge } from './merge.ts'
import type { OrderMetadata } from './orderData.ts'
import type { Booking } from './records.ts'

const seen = ['hasNotBeenOpenedByProvider', 'hasNotBeenOpenedByCustomer'] as const satisfies (keyof OrderMetadata)[]

/**
 * An order only ever gets steps added, so an answer that knows fewer of them is older than the record. The same steps
 * bring no news to look at either: what was seen meanwhile stays seen.
 */
function withNewerHistory(next: Booking, now: Booking | undefined): Booking {
  const { transitions: known = [], metadata } = now?.attributes ?? {}
  const told = next.attributes.transitions?.length ?? Infinity
  if (now && told < known.length) return { ...next, attributes: now.attributes }
  const looked = told === known.length ? seen.filter(flag => metadata?.[flag] === false) : []
  if (looked.length === 0) return next
  const kept = Object.fromEntries(looked.map(flag => [flag, false]))
  return { ...next, attributes: { ...next.attributes, metadata: { ...next.attributes.metadata, ...kept } } }
}

/** How every answer about orders takes its place in the store; what it does not carry stays. */
export const mergeOrders = (now: Table<Booking>, next: Table<Booking>) =>
  deepMerge(now, Object.fromEntries(Object.entries(next).map(([id, order]) => [id, withNewerHistory(order, now[id])])))
