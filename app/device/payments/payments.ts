import {
  confirmPayment,
  handleURLCallback,
  type PaymentIntent,
  retrievePaymentIntent,
} from '@stripe/stripe-react-native'
import type { Payer } from '../../domain/buying/payer.ts'
import type { Payment, PaymentState } from '../../domain/orders/payment.ts'
import { reportError } from '../monitoring/crash'
import { PAYMENT_RETURN } from './paymentReturn'

const states: Partial<Record<PaymentIntent.Status, PaymentState>> = {
  Succeeded: 'paid',
  Canceled: 'canceled',
  Processing: 'processing',
  RequiresCapture: 'processing',
  RequiresAction: 'elsewhere',
}

/** What has become of a payment; nothing without an answer. */
export async function readPayment(clientSecret: string): Promise<Payment | undefined> {
  const { paymentIntent } = await retrievePaymentIntent(clientSecret)
  if (!paymentIntent) return undefined
  const { status, paymentMethodId, lastPaymentError } = paymentIntent
  const { code, declineCode, message } = lastPaymentError ?? {}
  return {
    state: states[status] ?? 'open',
    ...(paymentMethodId && { cardId: paymentMethodId }),
    ...(lastPaymentError && { refusal: { code, declineCode, message } }),
  }
}

// Neither tells whether money was taken: an answer can get lost, so that one reads the payment in any case.

/** `isKept`: the card is to be charged again later. */
export async function payByCard(clientSecret: string, paymentMethodId: string, isKept: boolean) {
  const card = { paymentMethodType: 'Card', paymentMethodData: { paymentMethodId } } as const
  await confirmPayment(clientSecret, card, isKept ? { setupFutureUsage: 'OffSession' } : undefined).catch(reportError)
}

/** Leads through the pages of the other provider. Phones open them by themselves and come back by a link. */
export async function payInFour(
  clientSecret: string,
  { email, name, phone, address }: Payer,
  _visit: (url: string) => Promise<void>,
) {
  const { street1, street2, city, state, zip, country } = address
  const billingDetails = {
    email,
    name,
    phone,
    address: { line1: street1, ...(street2 && { line2: street2 }), city, state, postalCode: zip, country },
  }
  const klarna = { paymentMethodType: 'Klarna', paymentMethodData: { billingDetails } } as const
  await confirmPayment(clientSecret, klarna).catch(reportError)
}

/** Whether a link that reached the app only ends a payment: the engine gets it as it came. */
export function takePaymentLink(link: string) {
  if (!link.startsWith(PAYMENT_RETURN)) return false
  void handleURLCallback(link).catch(reportError)
  return true
}
