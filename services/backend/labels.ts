import type { Data } from '../../app/domain/records.ts'
import { idText } from '../codec.ts'
import { Refusal } from '../http/refusal.ts'
import { toDocument } from '../marketplace/document.ts'
import { orderResource } from '../orders/orderResource.ts'
import { findOrder } from '../orders/orders.ts'
import { hasBeenPaid } from '../orders/process.ts'
import { caller, post } from './operation.ts'

export const labelRoutes = [
  /** Buys the label with which the seller sends the plant; once, whoever asks how often. */
  post('create-shipping-transaction', call => {
    caller(call)
    const { order } = findOrder(call, idText((call.body as Data | undefined)?.transactionId))
    if (!hasBeenPaid(order) || order.protectedData.ownShipping) throw new Refusal(409, 'shipping-label-unavailable')
    // The app opens only hosts with a dot.
    const media = `${call.origin.replace('//localhost', '//127.0.0.1')}/services/media`
    const shippingTransaction = order.metadata.shippingTransaction ?? {
      label_url: `${media}/labels/${order.id}`,
      tracking_url_provider: `${media}/parcels/${order.id}`,
    }
    const labelled = { ...order, metadata: { ...order.metadata, shippingTransaction } }
    return toDocument(orderResource(call.services.store.save('orders', labelled), call), {})
  }),
]
