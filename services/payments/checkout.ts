import { getIsMember } from '../../app/domain/users/membership.ts'
import { escapeHtml } from '../cms/html.ts'
import { Refusal } from '../http/refusal.ts'
import type { User } from '../records.ts'
import { hosted } from './hosted.ts'
import { dollars, givePlan, plans, priceOf } from './plans.ts'

/** Whoever has no card yet pays with the one that always works. */
const cardOf = ({ customer }: User) => customer?.card ?? { brand: 'visa', last4: '4242' }

/** Sells a plan. */
export const checkoutRoutes = hosted('checkout', {
  title: 'Subscribe to a plan',
  back: '/membership',

  show: ({ user, wish: { planId = '', isAnnually = false } }) => {
    const plan = plans[planId]!
    const price = priceOf(plan, isAnnually)
    const { brand, last4 } = cardOf(user)
    return `<h1>Subscribe to ${plan.name}</h1>
<p class="price">${price} <small>per ${isAnnually ? 'year' : 'month'}</small></p>
<p class="quiet">${isAnnually ? `${dollars(plan.yearly)} a month, billed yearly` : 'Billed monthly'}</p>
<div class="box">
<div class="line"><img src="/services/cms/media/greenhouse.png" alt=""><span>${plan.name}<small>${plan.about}</small></span><span>${price}</span></div>
<div class="line total"><span>Total due today</span><span>${price}</span></div>
</div>
<div class="box">
<div class="line"><span class="quiet">E-mail</span><span class="email">${escapeHtml(user.email)}</span></div>
<div class="line"><span class="quiet">Pay with</span><span><span class="card">${escapeHtml(brand)}</span> •••• ${escapeHtml(last4)}</span></div>
</div>
<form><button>Subscribe</button></form>
<p class="quiet">Your plan renews every ${isAnnually ? 'year' : 'month'} for ${price} until you cancel it.</p>`
  },

  send: ({ call, user, wish: { planId, isAnnually } }) => {
    // Two checkouts may have been open side by side.
    if (getIsMember(user)) throw new Refusal(409, 'already-a-member', 'You already have a plan. Nothing was charged.')
    givePlan(call.services.store, user, planId, isAnnually)
    return '/membership-success'
  },
})
