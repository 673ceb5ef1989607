import { type EnteredCard, expiryOf } from '../../domain/buying/cardEntry.ts'
import { paymentFailure, type PaymentAnswer } from '../../domain/buying/paymentAnswer.ts'
import type { NewCard } from './cards'
import { askPaymentApi } from './paymentApi'

async function ask<T>(path: string, fields: Readonly<Record<string, string>>): Promise<PaymentAnswer<T>> {
  const answer = await askPaymentApi('POST', path, fields).catch(() => null)
  if (answer?.status === 200) return { ok: true, value: answer.body }
  const { type, code, decline_code: declineCode } = answer?.body.error ?? {}
  return paymentFailure({ type, code, declineCode })
}

export function createCard({ typed }: EnteredCard, _isForLater: boolean): Promise<PaymentAnswer<NewCard>> {
  const { number = '', expiry = '', securityCode = '', postalCode = '' } = typed ?? {}
  const { month, year } = expiryOf(expiry)
  return ask('payment_methods', {
    type: 'card',
    'card[number]': number.replace(/\s/g, ''),
    'card[exp_month]': String(month),
    'card[exp_year]': String(year),
    'card[cvc]': securityCode,
    'billing_details[address][postal_code]': postalCode,
  })
}

export const confirmCard = (clientSecret: string, paymentMethodId: string): Promise<PaymentAnswer<unknown>> =>
  ask(`setup_intents/${clientSecret.split('_secret_')[0]}/confirm`, {
    client_secret: clientSecret,
    payment_method: paymentMethodId,
  })
