import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { Refusal, forbidden } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import { sendMail } from '../mails.ts'
import { toDocument } from '../marketplace/document.ts'
import { ordersOfShow } from '../orders/ofShow.ts'
import { orderResource } from '../orders/orderResource.ts'
import { findOrder } from '../orders/orders.ts'
import { hasBeenPaid } from '../orders/process.ts'
import type { Order } from '../records.ts'
import { caller, post } from './operation.ts'

const unavailable = () => new Refusal(409, 'shipping-label-unavailable')

const needsLabel = (order: Order) => hasBeenPaid(order) && !order.protectedData.ownShipping

/** Buys the label with which the seller sends the plant; once, whoever asks how often. */
const withLabel = ({ services: { store }, origin }: Call, order: Order) => {
  // The app opens only hosts with a dot.
  const media = `${origin.replace('//localhost', '//127.0.0.1')}/services/media`
  const shippingTransaction = order.metadata.shippingTransaction ?? {
    label_url: `${media}/labels/${order.id}`,
    tracking_url_provider: `${media}/parcels/${order.id}`,
  }
  return store.save('orders', { ...order, metadata: { ...order.metadata, shippingTransaction } })
}

export const labelRoutes = [
  post('create-shipping-transaction', call => {
    caller(call)
    const { order } = findOrder(call, idText((call.body as Data | undefined)?.transactionId))
    if (!needsLabel(order)) throw unavailable()
    return toDocument(orderResource(withLabel(call, order), call), {})
  }),

  /** Sends a host all labels of a show. */
  post('live-stream-shipping-email', call => {
    const { id, email } = caller(call)
    const { liveId, providerId } = (call.body ?? {}) as Data
    if (providerId !== id) throw forbidden()
    const sold = ordersOfShow(call.services.store, liveId).filter(order => order.providerId === id && needsLabel(order))
    if (sold.length === 0) throw unavailable()
    const labels = sold.map(order => withLabel(call, order).metadata.shippingTransaction)
    sendMail(call.services, email, 'live-labels', { liveId, labels })
    return {}
  }),
]
