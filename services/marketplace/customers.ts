import { invalid, notFound } from '../http/refusal.ts'
import { cardToKeep } from '../payments/cards.ts'
import type { User } from '../records.ts'
import { saveUser } from './keep.ts'
import { type Ask, command, me } from './operation.ts'
import { customerResource } from './userResource.ts'

const keep = ({ services }: Ask, user: User, customer: User['customer']) =>
  customerResource(saveUser(services.store, { ...user, customer }))!

const cardOf = ({ services }: Ask, id: unknown) => {
  const card = cardToKeep(services.store, id)
  if (!card) throw invalid('stripePaymentMethodId: no such card.')
  return card
}

/** Who pays, with one card at most: a new one takes the place of the old. */
export const customerRoutes = [
  command('stripe_customer/create', ({ stripePaymentMethodId: id }, ask) => {
    const user = me(ask)
    return keep(ask, user, { card: id === undefined ? user.customer?.card : cardOf(ask, id) })
  }),

  command('stripe_customer/add_payment_method', ({ stripePaymentMethodId: id }, ask) => {
    const user = me(ask)
    if (!user.customer) throw notFound()
    return keep(ask, user, { card: cardOf(ask, id) })
  }),

  command('stripe_customer/delete_payment_method', (_, ask) => {
    const user = me(ask)
    if (!user.customer) throw notFound()
    const { card } = user.customer
    if (card) ask.services.store.save('cards', { ...card, isRemoved: true })
    return keep(ask, user, {})
  }),
]
