import type { Data } from '../../app/domain/records/records.ts'
import { getIsMember } from '../../app/domain/users/membership.ts'
import { Refusal, invalid } from '../http/refusal.ts'
import { isPlan } from '../payments/plans.ts'
import { addressOf } from '../payments/tickets.ts'
import { caller, post } from './operation.ts'

/** Plans are bought and changed on pages of the payment provider. */
export const membershipRoutes = [
  post('membership/checkout-session', call => {
    const user = caller(call)
    const { planId, isAnnually } = (call.body ?? {}) as Data
    if (!isPlan(planId)) throw invalid('planId: a plan that is for sale.')
    if (getIsMember(user)) throw new Refusal(409, 'already-a-member')
    return { session: { url: addressOf(call, 'checkout', user, { planId, isAnnually: isAnnually === true }) } }
  }),

  post('membership/portal-session', call => {
    const user = caller(call)
    const { isSubscriptionUpdate } = (call.body ?? {}) as Data
    if (!getIsMember(user)) throw new Refusal(409, 'not-a-member')
    const wish = { isSubscriptionUpdate: isSubscriptionUpdate === true }
    return { session: { url: addressOf(call, 'portal', user, wish) } }
  }),
]
