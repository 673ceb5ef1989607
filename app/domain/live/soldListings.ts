import { isPlainObject } from '../records/merge.ts'
import { id, list, number, record } from '../shape.ts'

/** What somebody has bought in a show. */
export interface SoldListing {
  readonly listingId?: string
  /** Dollars. */
  readonly shippingCost?: number
}

const soldShape = list(record<SoldListing>({ listingId: id, shippingCost: number }))

/** From an answer of the live service. */
export const readSoldListings = (answer: unknown): readonly SoldListing[] =>
  (isPlainObject(answer) && soldShape(answer.soldListings)) || []
