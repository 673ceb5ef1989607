import type { Table } from '../records/entities.ts'
import { deepMerge } from '../records/merge.ts'
import type { OrderMetadata } from '../records/orderData.ts'
import type { Booking } from '../records/records.ts'

type Marks = readonly (keyof OrderMetadata)[]
const orderMarks = ['hasNotBeenOpenedByProvider', 'hasNotBeenOpenedByCustomer'] as const satisfies Marks
const messageMarks = ['messageNotRodeByProvider', 'messageNotRodeByCustomer'] as const satisfies Marks

/**
 * An order only ever gets steps and messages added, so an answer that knows fewer of them is older than the record.
 * Where neither is new there is no news to look at: what was seen or read meanwhile stays so.
 */
function withNewerHistory(next: Booking, now: Booking | undefined): Booking {
  if (!now) return next
  const { transitions: known = [], metadata } = now.attributes
  const newSteps = (next.attributes.transitions?.length ?? Infinity) - known.length
  const newestKnown = now.lastMessageAt?.getTime() ?? 0
  const newWords = (next.lastMessageAt?.getTime() ?? newestKnown) - newestKnown
  if (newSteps < 0 || (newSteps === 0 && newWords < 0)) return { ...next, ...now }
  if (newSteps > 0) return next
  const marks = newWords > 0 ? orderMarks : [...orderMarks, ...messageMarks]
  const seen = marks.filter(mark => metadata?.[mark] === false)
  if (seen.length === 0) return next
  const kept = Object.fromEntries(seen.map(mark => [mark, false]))
  return { ...next, attributes: { ...next.attributes, metadata: { ...next.attributes.metadata, ...kept } } }
}

/** How every answer about orders takes its place in the store; what it does not carry stays. */
export const mergeOrders = (now: Table<Booking>, next: Table<Booking>) =>
  deepMerge(now, Object.fromEntries(Object.entries(next).map(([id, order]) => [id, withNewerHistory(order, now[id])])))
