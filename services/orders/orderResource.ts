import type { Money } from '../../app/domain/money.ts'
import type { LineItem } from '../../app/domain/records/lineItems.ts'
import { quantityOf } from '../../app/domain/records/lineItems.ts'
import { types } from '../codec.ts'
import { withOwnAddresses } from '../http/ownAddresses.ts'
import type { Resource } from '../marketplace/document.ts'
import { listingResource } from '../marketplace/listingResource.ts'
import { reviewResource } from '../marketplace/reviews.ts'
import { type Around, person } from '../marketplace/userResource.ts'
import { intentOf } from '../payments/intents.ts'
import type { Message, Order } from '../records.ts'
import type { Store } from '../store.ts'
import type { Price } from './prices.ts'

const typed = (money?: Money) => (money ? new types.Money(money.amount, money.currency) : null)

const typedLine = (line: LineItem) => ({
  ...line,
  unitPrice: typed(line.unitPrice),
  quantity: new types.BigDecimal(String(quantityOf(line))),
  lineTotal: typed(line.lineTotal),
})

export const typedPrice = ({ lineItems, payinTotal, payoutTotal }: Pick<Order, keyof Price>) => ({
  lineItems: lineItems.map(typedLine),
  payinTotal: typed(payinTotal),
  payoutTotal: typed(payoutTotal),
})

/** What the buyer pays with. It is nobody else's business. */
const paymentFor = (order: Order, { services, session }: Around) => {
  const intent = session?.user?.id === order.customerId ? intentOf(services.store, order) : undefined
  const { id: stripePaymentIntentId, secret: stripePaymentIntentClientSecret } = intent ?? {}
  return intent && { stripePaymentIntents: { default: { stripePaymentIntentId, stripePaymentIntentClientSecret } } }
}

/** Oldest first. */
export const messagesOf = (store: Store, orderId: string) =>
  store
    .all('messages')
    .filter(message => message.orderId === orderId)
    .toSorted((a, b) => a.createdAt.localeCompare(b.createdAt))

export const messageResource = ({ id, ...message }: Message, around: Around): Resource => ({
  id,
  type: 'message',
  attributes: () => ({
    content: withOwnAddresses(message.content, around.origin),
    createdAt: new Date(message.createdAt),
  }),
  relations: {
    sender: person(message.senderId, around),
    transaction: () => {
      const order = around.services.store.get('orders', message.orderId)
      return order && orderResource(order, around)
    },
  },
})

/** An order as its two sides see it. */
export const orderResource = (order: Order, around: Around): Resource => {
  const { store } = around.services
  return {
    id: order.id,
    type: 'transaction',
    attributes: () => {
      const transitions = order.transitions.map(step => ({ ...step, createdAt: new Date(step.createdAt) }))
      const last = transitions.at(-1)
      return {
        createdAt: transitions[0]?.createdAt ?? null,
        lastTransition: last?.transition ?? null,
        lastTransitionedAt: last?.createdAt ?? null,
        transitions,
        ...typedPrice(order),
        protectedData: { ...order.protectedData, ...paymentFor(order, around) },
        metadata: order.metadata,
      }
    },
    relations: {
      customer: person(order.customerId, around),
      provider: person(order.providerId, around),
      listing: () => {
        const listing = store.get('listings', order.listingId)
        return listing && listingResource(listing, around)
      },
      messages: () => messagesOf(store, order.id).map(message => messageResource(message, around)),
      reviews: () =>
        store
          .all('reviews')
          .filter(({ orderId }) => orderId === order.id)
          .map(review => reviewResource(review, around)),
      // Nothing here is rented, but the app asks for it.
      booking: () => undefined,
    },
  }
}
