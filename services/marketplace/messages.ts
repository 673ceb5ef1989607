import { randomUUID } from 'node:crypto'
import { idText } from '../codec.ts'
import { invalid } from '../http/refusal.ts'
import { notifyOfMessage } from '../orders/notices.ts'
import { messageResource, messagesOf } from '../orders/orderResource.ts'
import { findOrder } from '../orders/orders.ts'
import { command, query } from './operation.ts'
import { pageOf } from './params.ts'

export const messageRoutes = [
  query('messages/query', ask => {
    const { order } = findOrder(ask, ask.params.transactionId)
    const { items, meta } = pageOf(messagesOf(ask.services.store, order.id).toReversed(), ask.params)
    return { resources: items.map(message => messageResource(message, ask)), meta }
  }),

  command('messages/send', ({ transactionId, content }, ask) => {
    const { store, clock } = ask.services
    const { order, side } = findOrder(ask, idText(transactionId))
    if (typeof content !== 'string' || content === '') throw invalid('content: a text.')
    const message = {
      id: randomUUID(),
      orderId: order.id,
      senderId: order[`${side}Id`],
      content,
      createdAt: clock.iso(),
    }
    store.save('orders', notifyOfMessage(store, order, side))
    return messageResource(store.save('messages', message), ask)
  }),
]
