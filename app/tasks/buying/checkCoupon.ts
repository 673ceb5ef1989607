/*
 * Asks the server about a coupon, or skips that for a reset, and then has the price worked out
 * anew; a check that fails ends early with discountCodeFailed and asks for no price.
 */
import { queryCoupon } from '../../api/buying/coupon.ts'
import { isRefusal } from '../../domain/errors.ts'
import * as checkout from '../../store/buying/checkout.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'
import { purchaseError } from './purchaseError.ts'

type Request = ReturnType<typeof checkout.verifyDiscountCode | typeof checkout.resetDiscountCode>

/** With a coupon as without one, the price is worked out anew. */
export async function checkCoupon(task: Task, { tokenStore }: Services, request: Request) {
  const { purchaseId } = request
  if (checkout.verifyDiscountCode.match(request)) {
    const token = await task.wait(tokenStore.getToken())
    const answer = await task.run(queryCoupon(request.payload.discountCode, token))
    if (!answer.ok) {
      // A refusal blames the code itself, as for AUTUMN in the tests; a dropped connection gives
      // NoAnswer, and the same code may still hold.
      const reason = isRefusal(answer.status) ? 'InvalidDiscountCode' : 'NoAnswer'
      return task.put(checkout.discountCodeFailed(purchaseId, purchaseError(task, answer, reason)))
    }
    task.put(checkout.discountCodeVerified(purchaseId, answer.transformed))
  }
  task.put(checkout.previewOrder(purchaseId))
}
