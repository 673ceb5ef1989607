import { previewPurchase, type Purchase } from '../../api/buying/purchase.ts'
import { logSelectShipping } from '../../device/monitoring/analytics'
import type { Rates } from '../../domain/buying/shippingRates.ts'
import { storableError } from '../../domain/errors.ts'
import { getNextStep, isOfCheckout, isRateRefused } from '../../domain/orders/purchase.ts'
import type { Booking } from '../../domain/records/records.ts'
import type { ActionOf } from '../../store/actions.ts'
import * as checkout from '../../store/buying/checkout.ts'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'
import { askShippingRates } from './askShippingRates.ts'
import { endPayment } from './endPayment.ts'
import { plantError } from './plantError.ts'
import { purchaseError } from './purchaseError.ts'
import { findPurchase, purchaseIn } from './purchaseFacts.ts'
import { resolvePayment } from './resolvePayment.ts'

/** What the present choice costs. What the purchase has begun before is carried on: it may hold the last plant. */
export async function previewOrder(
  task: Task,
  services: Services,
  { purchaseId }: ActionOf<typeof checkout.previewOrder>,
) {
  const purchase = purchaseIn(task.state(), purchaseId)
  if (!purchase) return task.put(checkout.previewFailed(purchaseId, {}))
  const { orderId } = selectPurchase(task.state(), purchaseId)
  /** Another address or rate was chosen since: what this one costs is no longer the question. */
  const isOld = () => {
    const { addressTo, rateId } = selectPurchase(task.state(), purchaseId)
    return addressTo !== purchase.addressTo || rateId !== purchase.rateId
  }
  const fail = (error: StoredError) => isOld() || task.put(checkout.previewFailed(purchaseId, error))
  const token = await task.wait(services.tokenStore.getToken())
  const ask = (order?: Booking) => task.run(previewPurchase({ ...purchase, order }, token))

  // Mostly nothing was begun: both questions go out at once.
  const isRead = !orderId || purchase.order !== undefined
  const [facts, first] = await task.wait(
    Promise.all([
      findPurchase(task, services, { listingId: purchase.listingId, orderId }),
      isRead ? ask(purchase.order) : undefined,
    ]),
  )
  if (!facts.ok) return fail(purchaseError(task, facts, 'NoPrice'))
  const { order: found, payment } = facts
  const { kind } = getNextStep({ order: found, payment })
  const isOver = kind === 'beginAnew' && found !== undefined && isOfCheckout(found)
  const order = isOver ? undefined : found
  task.put(checkout.orderFound(purchaseId, order?._id ?? null, payment))
  if (order && kind !== 'wait') {
    // It is paid, or nobody knows yet.
    task.put(checkout.orderPreviewed(purchaseId, null))
    const isInDoubt = kind === 'confirm' || kind === 'ask'
    // Whatever is just paying finds out by itself.
    if (!isInDoubt || selectPurchase(task.state(), purchaseId).isPaying) return
    const end = await resolvePayment(task, services, order._id, () => task.put(checkout.paymentUnsure(purchaseId)))
    endPayment(task, services, order, end)
    return end.kind === 'bought' ? undefined : task.put(checkout.previewOrder(purchaseId))
  }

  const isAsked = first !== undefined && order?._id === purchase.order?._id
  const answer = isAsked ? first : await ask(order)
  if (isOld()) return
  if (answer.ok) {
    const { rates } = selectPurchase(task.state(), purchaseId)
    task.put(checkout.orderPreviewed(purchaseId, answer.transformed))
    if (purchase.listing)
      logSelectShipping(
        answer.transformed.attributes,
        purchase.listing,
        { shippingRateId: purchase.rateId ?? undefined },
        rates,
      )
    return
  }
  if (isRateRefused(storableError(answer))) {
    const found = await askShippingRates(task, services, purchase)
    if (isOld()) return
    if (found.ok && isRatePriceNew(task, purchaseId, purchase, found.rates))
      return task.put(checkout.previewOrder(purchaseId))
  }
  fail(await plantError(task, services, purchase.listingId, answer, 'NoPrice'))
}

/**
 * Rates that no longer hold are asked for again; the chosen one stays where only its price is new, and none is needed
 * where the seller sees to the delivery by now.
 */
function isRatePriceNew(task: Task, purchaseId: string, { rateId, rateAmount }: Purchase, found: Rates) {
  task.put(checkout.shippingRatesLoaded(purchaseId, found))
  const { rates, ownShipping } = found
  const rate = rates.find(({ object_id }) => object_id === rateId)
  const isNew = ownShipping ? rateId !== null : rate && Number(rate.amount) !== Number(rateAmount)
  if (!isNew) return false
  task.put(checkout.rateChosen(purchaseId, { rateId: rate?.object_id ?? null, rateAmount: rate?.amount }))
  return true
}
