import { fetchPublicListing } from '../../api/listings/listing.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { storableError } from '../../domain/errors.ts'
import { usd } from '../../domain/money.ts'
import { isBought, isRateRefused } from '../../domain/orders/purchase.ts'
import { shippingPaidFor } from '../../domain/records/lineItems.ts'
import type { Booking } from '../../domain/records/records.ts'
import { fromHere } from '../../navigation/service.ts'
import type { ActionOf } from '../../store/actions.ts'
import { purchaseTold } from '../../store/buying/checkout.ts'
import { selectIsStored } from '../../store/listings/listingSelectors.ts'
import type { payListing as request } from '../../store/live/purchase.ts'
import type { Task } from '../../store/runner.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { beginOrder } from '../buying/beginOrder.ts'
import { chargeOrder } from '../buying/chargeOrder.ts'
import { whyNotPaid } from '../buying/endPayment.ts'
import { isCardGone } from '../buying/paidCard.ts'
import { boughtOtherwise, plantError } from '../buying/plantError.ts'
import { type Failed, priceChanged } from '../buying/purchaseError.ts'
import { explained, payBegun, settlePayment } from '../buying/settlePayment.ts'
import { owePaymentNews, paymentNewsTold } from '../buying/untoldPayments.ts'
import type { Services } from '../watcher.ts'
import { failLivePurchase, finishLivePurchase } from './endLivePurchase.ts'
import { isSentSo, knownSince, livePurchaseIn } from './livePurchase.ts'
import { lookAnew } from './lookAnew.ts'

/** Buys a plant in its show by the rules of the checkout: what the screen says, once, and for no other sum. */
export async function payListing(task: Task, services: Services, wanted: ActionOf<typeof request>) {
  const { liveId, payload } = wanted
  const { listingId, total, isKlarnaPayment: isInFour = false } = payload
  const fail = failLivePurchase.bind(null, task, wanted)
  const isStillThere = fromHere(() => {})
  const refuse = async (answer: Failed) => {
    const isRate = isRateRefused(storableError(answer))
    const error = isRate ? priceChanged(usd(total)) : await plantError(task, services, listingId, answer)
    // The price on screen may no longer be had.
    if (answer.status) await lookAnew(task, services, liveId, listingId)
    fail(error)
  }

  // Another device may have changed the address; only the listing tells who sends the plant.
  const [buyer, plant] = await Promise.all([
    task.run(fetchMyUser(services.client)),
    selectIsStored(listingId)(task.state()) ? undefined : task.run(fetchPublicListing(services.client, listingId)),
  ])
  if (!buyer.ok) return refuse(buyer)
  if (plant && !plant.ok) return refuse(plant)
  const { title } = task.state().entities.listings[listingId] ?? {}
  if (payload.title !== undefined && payload.title !== title) return fail(priceChanged(usd(total)), undefined, true)
  const purchase = livePurchaseIn(task.state(), liveId, listingId)
  if (!purchase) return fail({ message: 'screen:live:MissShippingData' })
  const cardId = selectMyUser(task.state()).cardPaymentMethods?.[0]?.stripePaymentMethodId
  if (!isInFour && !cardId) return fail({ message: 'screen:live:MissDefaultPaymentMethod' })

  const options = { isInFour, isKept: false }
  const isShown = (order: Booking) => totalOf(order) === total && isSentSo(order, purchase)
  const known = { orderId: null, since: knownSince(task.state(), liveId), isShown }
  const begun = await beginOrder(task, services, purchase, known, options)
  if (begun.kind === 'over') return fail({ message: 'screen:checkout:OrderExpired' })
  if (begun.kind === 'refused') return refuse(begun.answer)
  const { order } = begun
  if (begun.kind === 'payable') {
    if (totalOf(order) !== total) {
      // The host may pay for its way by now, or no longer.
      await task.run(fetchPublicListing(services.client, listingId))
      return fail(priceChanged(usd(total)), quoteOf(order))
    }
    owePaymentNews(task, order._id)
  }

  const charge = (order: Booking) => chargeOrder(task, liveId, order, isInFour ? { isInFour } : { cardId: cardId! })
  const end =
    begun.kind === 'payable'
      ? await payBegun(task, services, { ...purchase, order }, options, charge)
      : await settlePayment(task, services, { ...purchase, order }, options)
  if (end.kind === 'refused') return refuse(end.answer)
  if (end.kind !== 'bought') {
    const isGone = end.kind === 'open' && cardId && !isInFour && (await isCardGone(task, services, cardId))
    fail(whyNotPaid(order, isGone ? explained(end, 'screen:checkout:CardGone') : end))
  } else if (begun.kind === 'asked' && (isBought(order) || totalOf(end.order) !== total)) {
    // Another device was quicker, perhaps with this very purchase: whoever wants one more can say so.
    task.put(purchaseTold(order._id))
    fail(await boughtOtherwise(task, services, end.order))
  } else finishLivePurchase(task, services, wanted, end.order, isStillThere())
  paymentNewsTold(task, order._id)
}

const totalOf = ({ attributes }: Booking) => attributes.payinTotal?.amount

const quoteOf = (order: Booking) => ({
  listingId: order.listingId ?? '',
  total: totalOf(order) ?? 0,
  shipping: shippingPaidFor(order),
  at: order.attributes.lastTransitionedAt?.getTime() ?? 0,
})
