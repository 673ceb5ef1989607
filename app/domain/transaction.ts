import type { Booking } from './records.ts'

/** An order as far as it is known. */
export interface OrderLike {
  readonly attributes?: Booking['attributes'] | null
}

/** A missing order reads as one that has no history yet, so that nobody has to ask first. */
export const ensureTransaction = <T extends OrderLike>(order: T | null | undefined) => ({
  type: 'transaction',
  ...(order as T),
  attributes: order?.attributes ?? ({} as Booking['attributes']),
})
