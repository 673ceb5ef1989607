import type { Data } from '../../app/domain/records/records.ts'
import { forbidden, notFound } from '../http/refusal.ts'
import { billOf } from '../orders/liveBill.ts'
import { ordersOfShow } from '../orders/ofShow.ts'
import { typedPrice } from '../orders/orderResource.ts'
import { hasBeenPaid } from '../orders/process.ts'
import { caller, post } from './operation.ts'

export const liveOrderRoutes = [
  /** All that one person bought in a show. The plant that was asked about comes first, as the app titles that line. */
  post('fetch-live-tx-line-items', call => {
    const { id } = caller(call)
    const { store } = call.services
    const { liveId, customerId, providerId, listingId } = (call.body ?? {}) as Data
    if (id !== customerId && id !== providerId) throw forbidden()
    const bought = ordersOfShow(store, liveId)
      .filter(order => order.customerId === customerId && order.providerId === providerId && hasBeenPaid(order))
      .toSorted((a, b) => Number(b.listingId === listingId) - Number(a.listingId === listingId))
    if (bought.length === 0) throw notFound()
    return { liveTitle: store.get('listings', String(liveId))?.title, ...typedPrice(billOf(store, bought)) }
  }),
]
