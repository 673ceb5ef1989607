import type { Order } from '../records.ts'
import type { Store } from '../store.ts'

/** What was ordered in a show, the oldest first. */
export const ordersOfShow = (store: Store, liveId: unknown) =>
  store
    .all('orders')
    .filter(({ protectedData }) => liveId !== undefined && protectedData.liveId === liveId)
    .toSorted((a, b) => beginOf(a).localeCompare(beginOf(b)))

const beginOf = ({ transitions }: Order) => transitions[0]?.createdAt ?? ''
