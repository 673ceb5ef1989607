import { Refusal } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import type { Intent } from '../records.ts'
import { charge, findCard } from './cards.ts'
import { isPaid, toPay } from './intents.ts'
import { type Form, get, post, wrongField } from './provider.ts'
import { addressOf } from './tickets.ts'

const findIntent = ({ client_secret: secret }: Form, { services, parts }: Call) => {
  const intent = services.store.get('intents', parts.id ?? '')
  if (intent && intent.secret === secret) return intent
  throw wrongField('client_secret', 'There is no such payment.')
}

const shown = ({ id, amount, method, status, cardId, error }: Intent) => ({
  id,
  object: 'payment_intent',
  amount,
  currency: 'usd',
  payment_method_types: [method],
  payment_method: cardId ?? null,
  status: status === 'refunded' ? 'succeeded' : status,
  last_payment_error: error ? { type: 'card_error', ...error } : null,
})

const payByCard = (intent: Intent, form: Form, { services: { store }, decline }: Call) => {
  const card = findCard(store, form.payment_method)
  if (!card) throw wrongField('payment_method', 'There is no such card.')
  try {
    charge(card, decline)
  } catch (error) {
    if (error instanceof Refusal)
      store.save('intents', {
        ...intent,
        status: 'requires_payment_method',
        error: { code: error.code, message: error.message, ...error.details },
      })
    throw error
  }
  return shown(store.save('intents', { ...intent, status: 'succeeded', cardId: card.id, error: undefined }))
}

/** The buyer goes on to a page of the other provider, and comes back from there. */
const payElsewhere = (intent: Intent, { return_url: returnUrl = '' }: Form, call: Call) => {
  const { store } = call.services
  if (!/^(?!javascript|data|vbscript)[a-z][a-z\d+.-]*:\/\//i.test(returnUrl))
    throw wrongField('return_url', 'Say where the buyer comes back to.')
  const saved = store.save('intents', { ...intent, status: 'requires_action', error: undefined })
  const url = addressOf(call, 'klarna', store.get('users', intent.customerId)!, { intentId: intent.id, returnUrl })
  return {
    ...shown(saved),
    next_action: { type: 'redirect_to_url', redirect_to_url: { url, return_url: returnUrl } },
  }
}

export const intentRoutes = [
  get('payment_intents/:id', (form, call) => shown(findIntent(form, call))),

  post('payment_intents/:id/confirm', (form, call) => {
    const intent = toPay(findIntent(form, call))
    // Asked again after a lost answer: the money is taken once.
    if (isPaid(intent)) return shown(intent)
    const method = form['payment_method_data[type]'] ?? 'card'
    if (method !== intent.method)
      throw new Refusal(400, 'payment_intent_incompatible_payment_method', `Pay this one by ${intent.method}.`, {
        type: 'invalid_request_error',
      })
    return method === 'card' ? payByCard(intent, form, call) : payElsewhere(intent, form, call)
  }),
]
