import { txProcessGraph } from '../../domain/orders/orderGraph.ts'
import { TRANSITION_ENQUIRE } from '../../domain/orders/orderProcess.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { orderFields, queryInitiateBooking } from '../orders/orderRecord.ts'
import { findOpenOrder } from './openOrder.ts'

/** Begins an order with nothing but a question. */
export const openEnquiry = (client: MarketplaceClient, listingId: string) =>
  queryInitiateBooking(() =>
    client.transactions.initiate(
      { transition: TRANSITION_ENQUIRE, processAlias: txProcessGraph.id, params: { listingId } },
      { ...orderFields, expand: true, include: ['customer', 'provider', 'listing.images'] },
    ),
  )

/** The person's open question about a listing, or one that was only begun; empty if there is none. */
export const findEnquiry = (client: MarketplaceClient, listingId: string) =>
  findOpenOrder(client, { listingId, role: 'customer', lastTransitions: [TRANSITION_ENQUIRE] })
