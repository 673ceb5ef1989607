import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { transitJson } from '../http/answer.ts'
import { Refusal, notFound } from '../http/refusal.ts'
import { route } from '../http/router.ts'
import { caller, post } from './operation.ts'

const coupons: Readonly<Record<string, number>> = { SPRING: 10 }

export const couponRoutes = [
  // Its answer has no `data` around it.
  route('POST', '/api/get-coupon-discount', call => {
    caller(call)
    const { coupon } = (call.body ?? {}) as { coupon?: unknown }
    if (typeof coupon !== 'string' || !Object.hasOwn(coupons, coupon)) throw new Refusal(404, 'coupon-not-found')
    return transitJson({ status: 200, code: coupon, discount: { percent_off: coupons[coupon] } })
  }),

  /** Notes for the marketplace's bookkeeping what a payment was for. */
  post('pi-metadata-update', call => {
    const { id } = caller(call)
    const { store } = call.services
    const { paymentIntentId, listingId } = (call.body ?? {}) as Data
    const intent = store.get('intents', String(paymentIntentId))
    if (intent?.customerId !== id) throw notFound()
    store.save('intents', { ...intent, listingId: idText(listingId) })
    return {}
  }),
]
