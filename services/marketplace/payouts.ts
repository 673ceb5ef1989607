import { randomUUID } from 'node:crypto'
import { Refusal, notFound } from '../http/refusal.ts'
import type { Call } from '../http/router.ts'
import { payoutAccount } from '../payments/payoutAccount.ts'
import { addressOf } from '../payments/tickets.ts'
import { takeToken } from '../payments/tokens.ts'
import { saveUser } from './keep.ts'
import { command, me } from './operation.ts'
import { payoutResource } from './userResource.ts'

const link = command('stripe_account_links/create', (_, ask) => {
  const user = me(ask)
  if (!user.payout) throw notFound()
  return { id: randomUUID(), type: 'stripeAccountLink', attributes: () => ({ url: addressOf(ask, 'verify', user) }) }
})

export const payoutRoutes = [
  command('stripe_account/create', ({ accountToken, bankAccountToken }, ask) => {
    const user = me(ask)
    if (user.payout) throw new Refusal(409, 'stripe-account-exists')
    const { store } = ask.services
    return store.together(() => {
      takeToken(store, 'account', accountToken)
      const bank = bankAccountToken === undefined ? undefined : takeToken(store, 'bank', bankAccountToken).bank
      return payoutResource(saveUser(store, { ...user, bank, payout: payoutAccount('pending', bank?.currency) }))!
    })
  }),

  command('stripe_account/update', ({ bankAccountToken }, ask) => {
    const user = me(ask)
    if (!user.payout) throw notFound()
    const { store } = ask.services
    const { bank } = takeToken(store, 'bank', bankAccountToken)
    const payout = { ...user.payout, default_currency: bank!.currency }
    return payoutResource(saveUser(store, { ...user, bank, payout }))!
  }),

  // Of a link nobody needs the id alone: it always comes whole.
  { ...link, answer: (call: Call) => link.answer({ ...call, query: { ...call.query, expand: 'true' } }) },
]
