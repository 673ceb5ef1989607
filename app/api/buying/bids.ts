import type { Money } from '../../domain/money.ts'
import { bidListing } from '../backendOperations.ts'
import { money } from '../money.ts'
import { plainCall } from '../query.ts'
import type { Token } from '../tokenStore.ts'
import { uuid } from '../uuid.ts'

interface Bid {
  readonly bidAmount: Money
  readonly listingId: string
  readonly customerId: string
}

export const sendBid = ({ bidAmount, listingId, customerId }: Bid, token: Token | null) =>
  plainCall(() =>
    bidListing({ bidAmount: money(bidAmount), listingId: uuid(listingId), customerId: uuid(customerId) }, token),
  )
