import type { Payer } from '../../domain/buying/payer.ts'
import type { Payment, PaymentState } from '../../domain/orders/payment.ts'
import { settings } from '../../settings.ts'
import { askPaymentApi } from './paymentApi'

const states: Partial<Record<string, PaymentState>> = {
  succeeded: 'paid',
  canceled: 'canceled',
  processing: 'processing',
  requires_capture: 'processing',
  requires_action: 'elsewhere',
}

const intentAt = (clientSecret: string) => `payment_intents/${clientSecret.split('_secret_')[0]}`

/** What has become of a payment; nothing without an answer. */
export async function readPayment(clientSecret: string): Promise<Payment | undefined> {
  const answer = await askPaymentApi('GET', intentAt(clientSecret), { client_secret: clientSecret }).catch(() => null)
  if (answer?.status !== 200) return undefined
  const { status, payment_method: cardId, last_payment_error: error } = answer.body
  return {
    state: states[status] ?? 'open',
    ...(cardId && { cardId }),
    ...(error && { refusal: { code: error.code, declineCode: error.decline_code, message: error.message } }),
  }
}

// Neither tells whether money was taken: an answer can get lost, so that one reads the payment in any case.

const confirm = (clientSecret: string, fields: Readonly<Record<string, string | undefined>>) =>
  askPaymentApi('POST', `${intentAt(clientSecret)}/confirm`, { client_secret: clientSecret, ...fields }).catch(
    () => null,
  )

/** `isKept`: the card is to be charged again later. */
export async function payByCard(clientSecret: string, paymentMethodId: string, isKept: boolean) {
  await confirm(clientSecret, {
    payment_method: paymentMethodId,
    setup_future_usage: isKept ? 'off_session' : undefined,
  })
}

/** Leads through the pages of the other provider; `visit` shows one over the app, until it is left. */
export async function payInFour(
  clientSecret: string,
  { email, name, phone, address }: Payer,
  visit: (url: string) => Promise<void>,
) {
  const billing = 'payment_method_data[billing_details]'
  const answer = await confirm(clientSecret, {
    'payment_method_data[type]': 'klarna',
    return_url: settings.webBaseUrl,
    [`${billing}[email]`]: email,
    [`${billing}[name]`]: name,
    [`${billing}[phone]`]: phone,
    [`${billing}[address][line1]`]: address.street1,
    [`${billing}[address][line2]`]: address.street2 || undefined,
    [`${billing}[address][city]`]: address.city,
    [`${billing}[address][state]`]: address.state,
    [`${billing}[address][postal_code]`]: address.zip,
    [`${billing}[address][country]`]: address.country,
  })
  const url: string | undefined = answer?.body.next_action?.redirect_to_url?.url
  if (url) await visit(url)
}

/** A page is not left to pay. */
export const takePaymentLink = (_link: string) => false
