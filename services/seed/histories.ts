import type { OrderState } from '../../app/domain/orders/orderGraph.ts'
import type { TxActor } from '../../app/domain/orders/orderProcess.ts'
import { ruleOf, stateAfterStep, type StepName, stepsByTime } from '../orders/process.ts'
import type { Step } from '../orders/process.ts'

/** How an order usually comes into a state: from which one before, by which step. */
const reached: Readonly<Partial<Record<OrderState, readonly [from: OrderState, step: StepName]>>> = {
  enquiry: ['initial', 'transition/enquire'],
  negotiation: ['initial', 'transition/negotiate-amount'],
  'pending-confirm-offer': ['negotiation', 'transition/provider-accept-offer'],
  bidded: ['initial', 'transition/initial-bid'],
  'pending-confirm': ['bidded', 'transition/request-payment-after-bid'],
  'pending-reserve-confirm': ['bidded', 'transition/request-payment-after-reserve-bid'],
  'auction-expired': ['pending-reserve-confirm', 'transition/expire-reserve-pending'],
  'pending-payment': ['initial', 'transition/request-payment'],
  'payment-expired': ['pending-payment', 'transition/expire-payment'],
  purchased: ['pending-payment', 'transition/confirm-payment'],
  canceled: ['purchased', 'transition/cancel'],
  delivered: ['purchased', 'transition/mark-delivered'],
  'received-dispute-phase': ['delivered', 'transition/mark-received'],
  disputed: ['delivered', 'transition/dispute'],
  received: ['received-dispute-phase', 'transition/auto-mark-received-from-dispute-phase'],
  completed: ['received', 'transition/auto-complete'],
  'reviewed-by-customer': ['completed', 'transition/review-1-by-customer'],
  'reviewed-by-provider': ['completed', 'transition/review-1-by-provider'],
  reviewed: ['reviewed-by-customer', 'transition/review-2-by-provider'],
}

export const stepsTo = (state: OrderState): StepName[] => {
  const way = reached[state]
  return way ? [...stepsTo(way[0]), way[1]] : []
}

const actorOf = (step: string): TxActor => {
  const rule = ruleOf(step)
  if (rule === 'backend') return step.includes('provider') ? 'provider' : 'customer'
  return rule === undefined || typeof rule === 'number' ? 'system' : rule
}

const day = 86_400_000

/** A step that comes by itself takes its time; people act within a day, and before their time is up. */
const waitBefore = (step: string, last?: string) => {
  const rule = ruleOf(step)
  if (typeof rule === 'number') return rule
  return Math.min(day, ...stepsByTime(stateAfterStep(last)).map(({ wait }) => wait / 2))
}

/** A history whose last step is taken at a time. */
export const datedSteps = (steps: readonly string[], end: number): Step[] => {
  const waits = steps.map((step, place) => waitBefore(step, steps[place - 1]))
  return steps.map((transition, place) => {
    const rest = waits.slice(place + 1).reduce((sum, wait) => sum + wait, 0)
    return { transition, by: actorOf(transition), createdAt: new Date(end - rest).toISOString() }
  })
}
