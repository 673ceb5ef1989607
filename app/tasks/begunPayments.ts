import { findBegunOrders } from '../api/purchase.ts'
import { readPayment } from '../device/payments'
import { intentOf } from '../domain/purchase.ts'
import type { Booking } from '../domain/records.ts'
import { reInitiateCheckoutScreen } from '../store/checkout.ts'
import { selectCurrentUserId } from '../store/currentUserSelectors.ts'
import type { Task } from '../store/runner.ts'
import { authSucceeded } from '../store/signIn.ts'
import { endPayment } from './endPayment.ts'
import { patienceOf } from './patience.ts'
import { settlePayment } from './settlePayment.ts'
import { untoldPayments } from './untoldPayments.ts'
import type { AppWatcher, Services } from './watcher.ts'

async function find(task: Task, { client }: Services) {
  const rest = patienceOf(task)
  for (;;) {
    const answer = await task.run(findBegunOrders(client))
    if (answer.ok) return Object.values(answer.transformed.bookings)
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
    if (payment?.state === 'paid')
      return endPayment(task, services, order, await settlePayment(task, services, order._id))
    if (payment?.state === 'open' || payment?.state === 'canceled') return
    await rest()
  }
}

/** However it ended, its buyer has yet to hear of it. Somebody may still be at the page of the other provider. */
async function tell(task: Task, services: Services, orderId: string) {
  const rest = patienceOf(task)
  for (;;) {
    const end = await settlePayment(task, services, orderId)
    // The checkout, open again, may have told it.
    if (!(await untoldPayments(task)).includes(orderId)) return
    const order = task.state().entities.bookings[orderId]
    if (order && end.kind !== 'left') return endPayment(task, services, order, end)
    await rest()
  }
}

/** The app may have ended, or the session, between a payment and its answer: whoever comes in is asked about once. */
export const begunPaymentsWatcher: AppWatcher = ({ latest }, services) => {
  latest(authSucceeded, async task => {
    const id = await task.waitForState(selectCurrentUserId)
    for (const [purchaseId, { waitsFor = id }] of Object.entries(task.state().checkoutScreen))
      if (waitsFor !== id) task.put(reInitiateCheckoutScreen(purchaseId))
    const untold = await untoldPayments(task)
    const settleOthers = async () => {
      const others = (await find(task, services)).filter(({ _id }) => !untold.includes(_id))
      await Promise.all(others.map(order => settle(task, services, order)))
    }
    await Promise.all([...untold.map(orderId => tell(task, services, orderId)), settleOthers()])
  })
}
