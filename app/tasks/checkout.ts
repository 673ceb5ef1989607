import { getCouponDiscount } from '../api/backendOperations.ts'
import { storableError } from '../domain/errors.ts'
import * as checkout from '../store/checkout.ts'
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
  latest(
    checkout.previewOrder,
    task => previewOrder(task, services),
    () => checkout.previewFailed(systemError('PaymentError')),
  )
  once(
    checkout.payOrder,
    (task, request) => payOrder(task, services, request),
    () => checkout.paymentFailed(systemError('PaymentError')),
    ({ payload }) => payload.listingId,
  )
  latest(
    checkout.verifyDiscountCode,
    async (task, { payload }) => {
      const token = await task.wait(services.tokenStore.getToken())
      const { code, discount } = await task.wait(getCouponDiscount({ coupon: payload.discountCode }, token))
      task.put(checkout.discountCodeVerified({ code, percentage: discount.percent_off }))
      task.put(checkout.previewOrder())
    },
    error => checkout.discountCodeFailed(storableError(error)),
  )
  latest(checkout.resetDiscountCode, task => task.put(checkout.previewOrder()))
}
