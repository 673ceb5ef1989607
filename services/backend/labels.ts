import type { Data } from '../../app/domain/records.ts'
import { idText } from '../codec.ts'
import { Refusal } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import { sendMail } from '../mails.ts'
import { toDocument } from '../marketplace/document.ts'
import { orderResource } from '../orders/orderResource.ts'
import { findOrder } from '../orders/orders.ts'
import { hasBeenPaid } from '../orders/process.ts'
import type { Order } from '../records.ts'
import { caller, post } from './operation.ts'

const canBeSent = (order: Order) => hasBeenPaid(order) && !order.protectedData.ownShipping

/** One label an order, whoever asks how often. */
const withLabel = (order: Order, { origin, services }: Call): Order => {
  // The app opens only hosts with a dot.
  const media = `${origin.replace('//localhost', '//127.0.0.1')}/services/media`
  const shippingTransaction = order.metadata.shippingTransaction ?? {
    label_url: `${media}/labels/${order.id}`,
    tracking_url_provider: `${media}/parcels/${order.id}`,
  }
  return services.store.save('orders', { ...order, metadata: { ...order.metadata, shippingTransaction } })
}

export const labelRoutes = [
  /** Buys the label with which the seller sends the plant. */
  post('create-shipping-transaction', call => {
    caller(call)
    const { order } = findOrder(call, idText((call.body as Data | undefined)?.transactionId))
    if (!canBeSent(order)) throw new Refusal(409, 'shipping-label-unavailable')
    return toDocument(orderResource(withLabel(order, call), call), {})
  }),

  /** Those of all that the caller sold in a live show come by mail. */
  post('live-stream-shipping-email', call => {
    const seller = caller(call)
    const { liveId } = (call.body ?? {}) as Data
    const sold = call.services.store
      .all('orders')
      .filter(order => order.providerId === seller.id && order.protectedData.liveId === liveId && canBeSent(order))
      .map(order => withLabel(order, call).metadata.shippingTransaction)
    sendMail(call.services, seller.email, 'live-labels', { liveId, labels: sold })
    return {}
  }),
]
