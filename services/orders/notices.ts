import type { OrderState } from '../../app/domain/orders/orderGraph.ts'
import type { TxActor, TxRole } from '../../app/domain/orders/orderProcess.ts'
import { saveUser } from '../marketplace/keep.ts'
import type { Order } from '../records.ts'
import type { Store } from '../store.ts'
import { stateOf } from './process.ts'

/** Offers are told like messages, and what leads up to a payment not at all. */
const offers: readonly OrderState[] = ['negotiation', 'pending-confirm-offer']
const quiet: readonly OrderState[] = ['enquiry', 'bidded', 'under-reserve-bidded', 'pending-payment', 'payment-expired']

const badgeFor = (side: TxRole, state: OrderState) => {
  if (offers.includes(state)) return 'messagesBadge'
  return side === 'provider' && state === 'purchased' ? 'bookingsIncomeBadge' : 'bookingsOthersBadge'
}

type Flag = 'messageNotRodeBy' | 'hasNotBeenOpenedBy'

/** Marks an order for whoever did not act, and counts up a badge of theirs. */
const mark = (store: Store, order: Order, by: TxActor, flag: Flag, badgeOf: (side: TxRole) => string): Order => {
  const metadata = { ...order.metadata }
  for (const side of ['customer', 'provider'] as const) {
    const user = side === by ? undefined : store.get('users', order[`${side}Id`])
    if (!user) continue
    const badge = badgeOf(side)
    const count = Number(user.privateData[badge] ?? 0) + 1
    saveUser(store, { ...user, privateData: { ...user.privateData, [badge]: count } })
    metadata[`${flag}${side === 'customer' ? 'Customer' : 'Provider'}`] = true
  }
  return { ...order, metadata }
}

/** Tells the other side, or both, of the step that an order has taken. */
export const notify = (store: Store, order: Order, by: TxActor): Order => {
  const state = stateOf(order)
  if (quiet.includes(state)) return order
  const flag = offers.includes(state) ? 'messageNotRodeBy' : 'hasNotBeenOpenedBy'
  return mark(store, order, by, flag, side => badgeFor(side, state))
}

export const notifyOfMessage = (store: Store, order: Order, by: TxRole): Order =>
  mark(store, order, by, 'messageNotRodeBy', () => 'messagesBadge')

/** Takes the mark away again once that side has looked; the app reports it as an event named for who opened what. */
export const noteOpened = (store: Store, { transactionId = '', eventType = '' }: Readonly<Record<string, string>>) => {
  const [, what, side] = /^(booking|message)OpenedBy(Customer|Provider)/.exec(eventType) ?? []
  const order = store.get('orders', transactionId)
  if (!what || !order) return
  const flag = `${what === 'message' ? 'messageNotRodeBy' : 'hasNotBeenOpenedBy'}${side}`
  store.save('orders', { ...order, metadata: { ...order.metadata, [flag]: false } })
}
