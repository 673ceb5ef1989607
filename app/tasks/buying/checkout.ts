/*
 * Ties the actions of the checkout to the tasks that carry them out. Each entry with a failure
 * action names the purchase it belongs to, so that an unexpected error ends up in the slice of
 * that purchase as a general message. Keeping a card stands apart, without such an action.
 */
import * as checkout from '../../store/buying/checkout.ts'
import type { AppWatcher } from '../watcher.ts'
import { checkCoupon } from './checkCoupon.ts'
import { keepPaidCard } from './paidCard.ts'
import { payOrder } from './payOrder.ts'
import { previewOrder } from './previewOrder.ts'
import { systemError } from './purchaseError.ts'
import { chooseRate, fetchShippingRates, refreshShippingRates } from './shippingRates.ts'

/**
 * The key of an entry: work on one purchase does not get in the way of another.
 */
const about = ({ purchaseId }: { purchaseId: string }) => purchaseId

export const checkoutWatcher: AppWatcher = ({ latest, once, inTurn }, services) => {
  // Both actions share one entry, so that a refresh and a fetch for a new address cannot run side
  // by side for one purchase. The field choice tells them apart.
  latest(
    [checkout.fetchShippingRates, checkout.refreshShippingRates],
    (task, request) =>
      'choice' in request ? refreshShippingRates(task, services, request) : fetchShippingRates(task, services, request),
    (_, { purchaseId }) => checkout.shippingRatesFailed(purchaseId, systemError('ShippingRatesError')),
    about,
  )
  once(
    checkout.chooseRate,
    (task, request) => chooseRate(task, services, request),
    (_, { purchaseId }) => checkout.rateChoiceFailed(purchaseId, systemError('ShippingRatesError')),
    about,
  )
  latest(
    checkout.previewOrder,
    (task, request) => previewOrder(task, services, request),
    (_, { purchaseId }) => checkout.previewFailed(purchaseId, systemError('NoPrice')),
    about,
  )
  // Entered with once, not latest: a second press must not cut off a payment under way.
  once(
    checkout.payOrder,
    (task, request) => payOrder(task, services, request),
    (_, { purchaseId }) => checkout.paymentFailed(purchaseId, systemError('PaymentError')),
    about,
  )
  // On its own, so that the next purchase need not wait for it.
  inTurn(checkout.keepPaidCard, (task, { payload }) => keepPaidCard(task, services, payload))
  // Whoever drops a coupon while it is checked goes without one.
  latest(
    [checkout.verifyDiscountCode, checkout.resetDiscountCode],
    (task, request) => checkCoupon(task, services, request),
    (_, { purchaseId }) => checkout.discountCodeFailed(purchaseId, systemError('NoAnswer')),
    about,
  )
}
