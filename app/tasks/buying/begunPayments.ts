import { findBegunOrders } from '../../api/buying/purchase.ts'
import { readPayment } from '../../device/payments/payments'
import { intentOf } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import type { Task } from '../../store/runner.ts'
import { authSucceeded } from '../../store/session.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { backoffOf } from '../backoff.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { endPayment } from './endPayment.ts'
import { isBeingPaid } from './finishPurchase.ts'
import { resolvePayment } from './resolvePayment.ts'
import { untoldPayments } from './untoldPayments.ts'

async function find(task: Task, { client }: Services) {
  const rest = backoffOf(task)
  for (;;) {
    const answer = await task.run(findBegunOrders(client))
    if (answer.ok) return answer.transformed.bookings
    await rest()
  }
}

/** Somebody may still be at the page of the other provider. */
async function whenDecided(task: Task, secret: string) {
  const rest = backoffOf(task)
  for (;;) {
    const state = (await task.wait(readPayment(secret)))?.state
    if (state === 'paid' || state === 'open' || state === 'canceled') return state
    await rest()
  }
}

/**
 * Sees to a payment until it is known how it ended. Its buyer hears of it where this device owes them the news, or
 * where money was taken. `begun` is the order while it waits for its payment.
 */
async function follow(task: Task, services: Services, orderId: string, isOwed: boolean, begun?: Booking) {
  const { secret } = intentOf(begun)
  const state = secret && (await whenDecided(task, secret))
  if (!isOwed && state !== 'paid') return
  const rest = backoffOf(task)
  for (;;) {
    const end = await resolvePayment(task, services, orderId)
    if (end.kind === 'left') return follow(task, services, orderId, isOwed, end.order)
    // The checkout, open again, may have told it; while it pays, it finds out by itself.
    if (isOwed && !(await untoldPayments(task)).includes(orderId)) return
    const order = task.state().entities.bookings[orderId]
    if (order && !isBeingPaid(task, order)) return endPayment(task, services, order, end)
    await rest()
  }
}

/** The app may have ended, or the session, between a payment and its answer: whoever comes in is asked about once. */
export const begunPaymentsWatcher: AppWatcher = ({ latest }, services) => {
  latest(authSucceeded, async task => {
    await task.waitForState(selectCurrentUserId)
    const untold = await untoldPayments(task)
    const begun = await find(task, services)
    const all = new Set([...untold, ...Object.keys(begun)])
    await Promise.all([...all].map(id => follow(task, services, id, untold.includes(id), begun[id])))
  })
}
