import { confirmSetupIntent, createPaymentMethod, type StripeError } from '@stripe/stripe-react-native'
import type { EnteredCard } from '../../domain/buying/cardEntry.ts'
import { paymentFailure, type PaymentAnswer } from '../../domain/buying/paymentAnswer.ts'

export interface NewCard {
  readonly id: string
  readonly card: { readonly brand: string; readonly last4: string }
}

/** Our services name these two otherwise; all others differ in their capitals alone. */
const brands: Readonly<Record<string, string>> = { AmericanExpress: 'amex', DinersClub: 'diners' }

const failureOf = ({ code, type, stripeErrorCode, declineCode }: StripeError<string>) =>
  // Whoever leaves their bank's question unanswered is asked again next time.
  code === 'Canceled'
    ? paymentFailure({ type: 'card_error', code: 'authentication_required' })
    : paymentFailure({ type, code: stripeErrorCode, declineCode })

/** Makes a card of what was entered; the vendor's engine reads its own fields, which must still be open. */
export async function createCard(_entered: EnteredCard, isForLater: boolean): Promise<PaymentAnswer<NewCard>> {
  const { paymentMethod, error } = await createPaymentMethod(
    { paymentMethodType: 'Card' },
    isForLater ? { setupFutureUsage: 'OffSession' } : {},
  )
  if (error) return failureOf(error)
  const { brand = '', last4 = '' } = paymentMethod.Card
  return { ok: true, value: { id: paymentMethod.id, card: { brand: brands[brand] ?? brand.toLowerCase(), last4 } } }
}

/** Lets the bank agree to later payments with this card; it may open a page of its own for that. */
export async function confirmCard(clientSecret: string, paymentMethodId: string): Promise<PaymentAnswer<unknown>> {
  const { error } = await confirmSetupIntent(clientSecret, {
    paymentMethodType: 'Card',
    paymentMethodData: { paymentMethodId },
  })
  return error ? failureOf(error) : { ok: true, value: undefined }
}
