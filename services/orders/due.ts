import type { Step } from '../clock.ts'
import { takeStepInSight } from '../live/returns.ts'
import type { Services } from '../services.ts'
import { hasAgreedPrice, stateOf, stepsByTime } from './process.ts'

/** What orders do by themselves: they expire, are cancelled, count as received, and close. */
export const dueSteps = (services: Services): Step[] =>
  services.store.all('orders').flatMap(order =>
    stepsByTime(stateOf(order)).flatMap(({ step: transition, wait }) => {
      // Who won an auction or agreed on a price may take their time to pay.
      if (transition === 'transition/expire-payment' && hasAgreedPrice(order)) return []
      const at = Date.parse(order.transitions.at(-1)!.createdAt) + wait
      const createdAt = new Date(at).toISOString()
      return [{ at, take: () => void takeStepInSight(services, order, { transition, by: 'system', createdAt }) }]
    }),
  )
