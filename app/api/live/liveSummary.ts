import type { PricePreview } from '../../domain/records/lineItems.ts'
import type { Booking } from '../../domain/records/records.ts'
import { fetchLiveTxLineItems } from '../backendOperations.ts'
import type { QueryConfig } from '../query.ts'
import type { Token } from '../tokenStore.ts'

interface Summary extends PricePreview {
  readonly liveTitle?: string
}

/** All that the buyer of an order has bought in the same show. */
export const queryLiveSummary = (order: Booking, token: Token | null): QueryConfig<Summary> => {
  const { liveId = '', customerId = '', providerId = '', listingId = '' } = order
  return {
    call: () => fetchLiveTxLineItems({ liveId, customerId, providerId, listingId }, token),
    transform: ({ liveTitle, lineItems, payinTotal, payoutTotal }: Summary) => ({
      liveTitle,
      lineItems,
      payinTotal,
      payoutTotal,
    }),
    update: {},
  }
}
