import { randomBytes } from 'node:crypto'
import { digest } from '../session.ts'
import type { Store } from '../store.ts'
import { cardToKeep, charge } from './cards.ts'
import { post, wrongField } from './provider.ts'

const random = () => randomBytes(12).toString('hex')

/** Opens the confirmation of a card that is to be charged later, and answers its client secret. */
export const openSetupIntent = (store: Store) => {
  const secret = `seti_${random()}_secret_${random()}`
  store.save('setupIntents', { id: digest(secret) })
  return secret
}

export const setupIntentRoutes = [
  post('setup_intents/:id/confirm', (form, { services: { store }, parts: { id = '' }, decline }) => {
    const { client_secret: secret = '', payment_method: cardId } = form
    if (!secret.startsWith(`${id}_secret_`) || !store.get('setupIntents', digest(secret)))
      throw wrongField('client_secret', 'There is no such setup intent.')
    const card = cardToKeep(store, cardId)
    if (!card) throw wrongField('payment_method', 'There is no such card.')
    charge(undefined, decline)
    return { id, object: 'setup_intent', status: 'succeeded', payment_method: card.id }
  }),
]
