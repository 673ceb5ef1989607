import { randomUUID } from 'node:crypto'
import type { Card, Decline } from '../records.ts'
import type { Store } from '../store.ts'
import { cardRefused, post } from './provider.ts'

/** The only cards that there are. */
const cards: Readonly<Record<string, Pick<Card, 'brand' | 'declines'>>> = {
  '4242424242424242': { brand: 'visa' },
  '5555555555554444': { brand: 'mastercard' },
  '4000000000000051': { brand: 'visa', declines: 'do_not_honor' },
  '4000000000009995': { brand: 'visa', declines: 'insufficient_funds' },
  '4000000000000341': { brand: 'visa', declines: 'generic_decline' },
}

const declined = (code: Decline) =>
  cardRefused(
    'card_declined',
    code === 'insufficient_funds' ? 'Your card has insufficient funds.' : 'Your card was declined.',
    code,
  )

/** A card by its id, unless its owner took it away. */
export const findCard = (store: Store, id: unknown): Card | undefined => {
  const card =
    store.get('cards', String(id)) ?? store.find('users', user => user.customer?.card?.id === id)?.customer?.card
  return card?.isRemoved ? undefined : card
}

/** The same, if it may be kept for later. A generic decline shows only when money is to be taken. */
export const cardToKeep = (store: Store, id: unknown): Card | undefined => {
  const card = findCard(store, id)
  if (card?.declines && card.declines !== 'generic_decline') throw declined(card.declines)
  return card
}

/** Asks the bank for money, or says why it gives none. */
export const charge = (card?: Card, decline = card?.declines) => {
  if (decline) throw declined(decline)
}

export const cardRoutes = [
  post('payment_methods', (form, { services }) => {
    const number = (form['card[number]'] ?? '').replace(/\s/g, '')
    if (!Object.hasOwn(cards, number)) throw cardRefused('incorrect_number', 'Your card number is incorrect.')
    const last4 = number.slice(-4)
    const { id, brand } = services.store.save('cards', { id: `pm_${randomUUID()}`, last4, ...cards[number]! })
    return { id, object: 'payment_method', type: 'card', card: { brand, last4 } }
  }),
]
