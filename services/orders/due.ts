import { stateAfter } from '../../app/domain/orderGraph.ts'
import type { Step } from '../clock.ts'
import type { Order } from '../records.ts'
import type { Store } from '../store.ts'
import { stateOf, stepsByTime } from './process.ts'
import { takeStep } from './steps.ts'

/** Who won an auction or agreed on a price may take their time to pay. */
const isPromised = ({ transitions }: Order) =>
  transitions.some(({ transition }) => stateAfter(transition)?.startsWith('pending-confirm'))

/** What orders do by themselves: they expire, are cancelled, count as received, and close. */
export const dueSteps = (store: Store): Step[] =>
  store.all('orders').flatMap(order =>
    stepsByTime(stateOf(order)).flatMap(({ step: transition, wait }) => {
      if (transition === 'transition/expire-payment' && isPromised(order)) return []
      const at = Date.parse(order.transitions.at(-1)!.createdAt) + wait
      const createdAt = new Date(at).toISOString()
      return [{ at, take: () => void takeStep(store, order, { transition, by: 'system', createdAt }) }]
    }),
  )
