import type { Step } from '../clock.ts'
import type { Store } from '../store.ts'
import { hasAgreedPrice, stateOf, stepsByTime } from './process.ts'
import { takeStep } from './steps.ts'

/** What orders do by themselves: they expire, are cancelled, count as received, and close. */
export const dueSteps = (store: Store): Step[] =>
  store.all('orders').flatMap(order =>
    stepsByTime(stateOf(order)).flatMap(({ step: transition, wait }) => {
      // Who won an auction or agreed on a price may take their time to pay.
      if (transition === 'transition/expire-payment' && hasAgreedPrice(order)) return []
      const at = Date.parse(order.transitions.at(-1)!.createdAt) + wait
      const createdAt = new Date(at).toISOString()
      return [{ at, take: () => void takeStep(store, order, { transition, by: 'system', createdAt }) }]
    }),
  )
