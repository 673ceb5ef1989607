import { findBegunOrders } from '../api/purchase.ts'
import { now } from '../device/clock'
import { readPayment } from '../device/payments'
import type { TransitionName } from '../domain/orderGraph.ts'
import { unitsOf } from '../domain/lineItems.ts'
import { intentOf, isOfCheckout } from '../domain/purchase.ts'
import type { Booking } from '../domain/records.ts'
import { reInitiateCheckoutScreen } from '../store/checkout.ts'
import { selectCurrentUserId } from '../store/currentUserSelectors.ts'
import type { Task } from '../store/runner.ts'
import { authSucceeded } from '../store/signIn.ts'
import { tellNotPaid } from './failPurchase.ts'
import { finishPurchase } from './finishPurchase.ts'
import { patienceOf } from './patience.ts'
import { systemError } from './purchaseError.ts'
import { settlePayment } from './settlePayment.ts'
import type { AppWatcher, Services } from './watcher.ts'

const EXPIRED = 'transition/expire-payment' satisfies TransitionName

/** What was begun and not confirmed; of what has run out, only what did so while nobody used the app here. */
async function find(task: Task, { client }: Services) {
  const rest = patienceOf(task)
  const lastVisit = new Date(task.state().App.lastVisitedAt ?? now())
  for (;;) {
    const answer = await task.run(findBegunOrders(client, EXPIRED))
    if (answer.ok)
      return Object.values(answer.transformed.bookings).filter(
        ({ attributes: { lastTransition, lastTransitionedAt: at } }) =>
          lastTransition !== EXPIRED || (at && at > lastVisit),
      )
    await rest()
  }
}

/** Money that was taken is for this order: it hears of it, and its buyer, too. */
async function settle(task: Task, services: Services, order: Booking) {
  const { secret } = intentOf(order)
  if (!secret) return
  const rest = patienceOf(task)
  for (;;) {
    const payment = await task.wait(readPayment(secret))
    if (payment?.state === 'paid') {
      const end = await settlePayment(task, services, order._id)
      if (end.kind === 'bought') finishPurchase(task, services, end.order)
      else if (end.kind === 'over') tellNotPaid(order.listingTitle, systemError('OrderExpired'), wishOf(order))
      return
    }
    if (payment?.state === 'open' || payment?.state === 'canceled') return
    await rest()
  }
}

/** An order from a bid or an offer is over for good. */
const wishOf = (order: Booking) =>
  isOfCheckout(order) ? { listingId: order.listingId, quantity: unitsOf(order) } : undefined

/** The app may have ended, or the session, between a payment and its answer: whoever comes in is asked about once. */
export const begunPaymentsWatcher: AppWatcher = ({ latest }, services) => {
  latest(authSucceeded, async task => {
    const id = await task.waitForState(selectCurrentUserId)
    for (const [purchaseId, { waitsFor = id }] of Object.entries(task.state().checkoutScreen))
      if (waitsFor !== id) task.put(reInitiateCheckoutScreen(purchaseId))
    const orders = await find(task, services)
    await Promise.all(orders.map(order => settle(task, services, order)))
  })
}
