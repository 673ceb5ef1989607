import { isDenied, storableError } from '../domain/errors.ts'
import type { Payment } from '../domain/payment.ts'
import { isRateRefused, isRefusedFor } from '../domain/purchase.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import type { StoredError } from '../store/reducer.ts'
import type { Task } from '../store/runner.ts'

const soldCodes = ['transaction-insufficient-stock', 'listing-not-for-sale']

/** Why there is no price, or no order; the session is looked at where that may be the reason. */
export function purchaseError(task: Task, answer: { readonly status: number; readonly body?: unknown }): StoredError {
  if (isDenied(answer.status)) task.put(getCurrentUser())
  const error = storableError(answer)
  return { ...error, type: 'system', message: `screen:checkout:${reasonOf(error)}` }
}

function reasonOf(error: ReturnType<typeof storableError>) {
  if (!error.status) return 'NoAnswer'
  if (soldCodes.some(code => isRefusedFor(code)(error))) return 'SoldMeanwhile'
  return isRateRefused(error) ? 'RateChanged' : 'PaymentError'
}

export const systemError = (reason: Reason): StoredError => ({ type: 'system', message: `screen:checkout:${reason}` })
type Reason = 'OrderExpired' | 'PaymentError' | 'PaymentLeft' | 'PriceChanged' | 'ShippingRatesError'

/** Why a payment came to nothing, as the bank says it. */
export function refusalError({ refusal }: Payment = { state: 'open' }, isInFour = false): StoredError {
  if (refusal?.declineCode === 'do_not_honor') return { type: 'card', message: 'screen:checkout:BankDoNotHonorError' }
  if (refusal?.message) return { type: 'card', message: refusal.message }
  return systemError(isInFour ? 'PaymentLeft' : 'PaymentError')
}
