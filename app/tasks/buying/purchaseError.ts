import type { StorableError } from '../../domain/errors.ts'
import { formatMoney, type Money } from '../../domain/money.ts'
import type { Payment } from '../../domain/orders/payment.ts'
import { t } from '../../i18n/t.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import { failureOf } from '../failureOf.ts'

const reasons: Readonly<Record<string, Reason | undefined>> = {
  'transaction-insufficient-stock': 'SoldMeanwhile',
  'listing-not-for-sale': 'NotForSale',
  'shipping-rate-changed': 'RateChanged',
  'offer-expired': 'OfferExpired',
}

export interface Failed {
  readonly status: number
  readonly body?: unknown
}

/** Why there is no price, no rate or no order; the session is looked at where that may be the reason. */
export function purchaseError(task: Task, answer: Failed, otherwise: Reason = 'PaymentError'): StoredError {
  const error = failureOf(task, answer)
  return { ...error, ...systemError(reasonOf(error) ?? otherwise) }
}

const reasonOf = ({ status, apiErrors }: StorableError): Reason | undefined =>
  status ? apiErrors.map(({ code = '' }) => reasons[code]).find(Boolean) : 'NoAnswer'

export const systemError = (reason: Reason): StoredError => ({ type: 'system', message: `screen:checkout:${reason}` })
export type Reason =
  | 'InvalidDiscountCode'
  | 'MessageNotSent'
  | 'NegotiationOver'
  | 'NoAnswer'
  | 'NoPrice'
  | 'NoneLeft'
  | 'NotCharged'
  | 'NotForSale'
  | 'OfferAccepted'
  | 'OfferChanged'
  | 'OfferExpired'
  | 'OfferNotAccepted'
  | 'OfferNotSent'
  | 'OrderExpired'
  | 'OrderMovedOn'
  | 'PaymentError'
  | 'PaymentLeft'
  | 'RateChanged'
  | 'RateNotSaved'
  | 'ShippingChanged'
  | 'ShippingRatesError'
  | 'SoldMeanwhile'

/** Another sum would be charged than this on screen. */
export const priceChanged = (shown?: Money): StoredError => ({
  type: 'system',
  message: t('screen:checkout:PriceChanged', { price: formatMoney(shown) }),
})

/** Why a payment came to nothing, as the bank says it. */
export function refusalError({ refusal }: Payment = { state: 'open' }, isInFour = false): StoredError {
  if (refusal?.declineCode === 'do_not_honor') return { type: 'card', message: 'screen:checkout:BankDoNotHonorError' }
  // The buyer has not proved to their bank who they are; the provider tells that to developers only.
  if (refusal?.code === 'payment_intent_authentication_failure') return systemError('PaymentLeft')
  if (refusal?.message) return { type: 'card', message: refusal.message }
  return systemError(isInFour ? 'PaymentLeft' : 'NotCharged')
}
