import { askProvider, type ProviderAnswer } from '../../../services/shopper.ts'
import type { Device, Natives } from '../device.ts'

const failed = ({ error }: ProviderAnswer) => ({
  error: {
    code: 'Failed',
    message: error?.message,
    type: 'card_error',
    stripeErrorCode: error?.code,
    declineCode: error?.decline_code ?? null,
  },
})

interface CardParams {
  readonly paymentMethodData: { readonly paymentMethodId: string }
}
type PaymentParams = ({ readonly paymentMethodType: 'Card' } & CardParams) | { readonly paymentMethodType: 'Klarna' }

const states: Readonly<Record<string, string | undefined>> = {
  succeeded: 'Succeeded',
  canceled: 'Canceled',
  requires_action: 'RequiresAction',
}

/** The payment provider's engine, with the card that somebody has entered into its own fields. */
export const payments = ({ services }: Device): Natives => ({
  StripeSdk: {
    async createPaymentMethod() {
      const number = '4242424242424242'
      const answer = await askProvider(services, 'payment_methods', { type: 'card', 'card[number]': number })
      if (answer.error) return failed(answer)
      return { paymentMethod: { id: answer.id, Card: { brand: 'Visa', last4: number.slice(-4) } } }
    },
    async confirmPayment(secret: string, params: PaymentParams) {
      const [id] = secret.split('_secret_')
      const form: Record<string, string> =
        params.paymentMethodType === 'Card'
          ? { payment_method: params.paymentMethodData.paymentMethodId }
          : { 'payment_method_data[type]': 'klarna', return_url: 'fernquill.me://stripe-redirect' }
      const answer = await askProvider(services, `payment_intents/${id}/confirm`, { client_secret: secret, ...form })
      if (answer.error) return failed(answer)
      // The engine opens the page of the other provider over the app, and its buyer leaves that undecided.
      if (answer.status === 'requires_action') return { error: { code: 'Canceled' } }
      return { paymentIntent: { id, status: 'Succeeded' } }
    },
    async retrievePaymentIntent(secret: string) {
      const [id] = secret.split('_secret_')
      const answer = await askProvider(services, `payment_intents/${id}`, { client_secret: secret }, 'GET')
      if (answer.error) return failed(answer)
      const status = states[answer.status ?? ''] ?? 'RequiresPaymentMethod'
      const paymentMethodId = answer.payment_method ?? null
      return { paymentIntent: { id, status, paymentMethodId, lastPaymentError: null } }
    },
    async confirmSetupIntent(secret: string, { paymentMethodData }: CardParams) {
      const [id] = secret.split('_secret_')
      const form = { client_secret: secret, payment_method: paymentMethodData.paymentMethodId }
      const answer = await askProvider(services, `setup_intents/${id}/confirm`, form)
      return answer.error ? failed(answer) : { setupIntent: { id } }
    },
  },
})
