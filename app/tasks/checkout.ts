/*
 * Ties each action of the checkout to the task that carries it out, and to the action that reports
 * an error which the task did not handle itself. The tasks put their own results into the store,
 * so that last function matters only when one breaks off. Without it, the checkout would hear
 * nothing of the end.
 */
import * as checkout from '../store/checkout.ts'
import { checkCoupon } from './checkCoupon.ts'
import { payOrder } from './payOrder.ts'
import { previewOrder } from './previewOrder.ts'
import { systemError } from './purchaseError.ts'
import { chooseRate, fetchShippingRates } from './shippingRates.ts'
import type { AppWatcher } from './watcher.ts'

export const checkoutWatcher: AppWatcher = ({ latest, once }, services) => {
  latest(
    checkout.fetchShippingRates,
    (task, request) => fetchShippingRates(task, services, request),
    () => checkout.shippingRatesFailed(systemError('ShippingRatesError')),
  )
  once(
    checkout.chooseRate,
    (task, request) => chooseRate(task, services, request),
    () => checkout.rateChoiceFailed(systemError('ShippingRatesError')),
  )
  // The request is not handed on, so the preview has only the store and the services to go by.
  latest(
    checkout.previewOrder,
    task => previewOrder(task, services),
    () => checkout.previewFailed(systemError('PaymentError')),
  )
  // The last function gives the key by which payments are told apart: the plant that is being paid
  // for.
  once(
    checkout.payOrder,
    (task, request) => payOrder(task, services, request),
    () => checkout.paymentFailed(systemError('PaymentError')),
    ({ payload }) => payload.listingId,
  )
  // Whoever drops a coupon while it is checked goes without one.
  latest(
    [checkout.verifyDiscountCode, checkout.resetDiscountCode],
    (task, request) => checkCoupon(task, services, request),
    () => checkout.discountCodeFailed(systemError('NoAnswer')),
  )
}
