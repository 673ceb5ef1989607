import { LINE_ITEM_SHIPPING_FEE } from '../../app/domain/records/lineItems.ts'
import type { Order } from '../records.ts'
import type { Store } from '../store.ts'
import { hasAgreedPrice, hasBeenPaid, stateAfterStep, stateOf } from './process.ts'

/** What was ordered in a show, the oldest first. */
export const ordersOfShow = (store: Store, liveId: unknown) =>
  store
    .all('orders')
    .filter(({ protectedData }) => liveId !== undefined && protectedData.liveId === liveId)
    .toSorted((a, b) => beginOf(a).localeCompare(beginOf(b)))

const beginOf = ({ transitions }: Order) => transitions[0]?.createdAt ?? ''

/** What somebody has bought or won in a show, the oldest sale first. */
export const soldIn = (store: Store, liveId: unknown, buyerId: unknown) =>
  ordersOfShow(store, liveId)
    .filter(
      order =>
        order.customerId === buyerId && stateOf(order) !== 'canceled' && (hasBeenPaid(order) || hasAgreedPrice(order)),
    )
    .toSorted((a, b) => saleOf(a).localeCompare(saleOf(b)))

const saleOf = ({ transitions }: Order) =>
  transitions.find(({ transition }) => ['purchased', 'pending-confirm'].includes(stateAfterStep(transition)))
    ?.createdAt ?? ''

/** In cents; nothing where the host pays, or sees to it. */
export const shippingPaidFor = ({ lineItems }: Order) =>
  lineItems.find(({ code, includeFor }) => code === LINE_ITEM_SHIPPING_FEE && includeFor.includes('customer'))
    ?.lineTotal.amount ?? 0
