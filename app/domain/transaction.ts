import type { Booking } from './records.ts'

/** An order as far as it is known: a price preview has no history, an enquiry no price. */
export interface OrderLike {
  readonly attributes?: Booking['attributes'] | null
}
