import { getPaidPlan } from '../../app/domain/users/membership.ts'
import { Refusal, invalid } from '../http/refusal.ts'
import { hosted } from './hosted.ts'
import { dollars, givePlan, isPlan, plans, priceOf } from './plans.ts'

const choice = (name: string, value: string, label: string, isChosen: boolean) =>
  `<label><input type="radio" name="${name}" value="${value}"${isChosen ? ' checked' : ''}>${label}</label>`

/** Changes a plan, or ends it. */
export const portalRoutes = hosted('portal', {
  title: 'Your plan',
  back: '',

  show: ({ user, wish: { isSubscriptionUpdate } }) => {
    const current = getPaidPlan(user)
    if (!current) return '<h1 class="strong">You have no plan now.</h1>'
    const { isBilledYearly = false } = user
    const options = Object.entries(plans).map(([id, { name, monthly, yearly }]) => {
      const prices = `<small class="monthly">${dollars(monthly)} a month</small>
<small class="yearly">${dollars(yearly)} a month, ${dollars(yearly * 12)} a year</small>`
      return choice('planId', id, `<span>${name}${prices}</span>`, id === current)
    })
    return `<h1>Your plan</h1>
<p class="price name">${plans[current]!.name}</p>
<p class="quiet">${priceOf(plans[current]!, isBilledYearly)} per ${isBilledYearly ? 'year' : 'month'}</p>
<details${isSubscriptionUpdate ? ' open' : ''}>
<summary>Change plan</summary>
<form>
<fieldset class="pair">
${choice('billed', 'monthly', 'Monthly', !isBilledYearly)}
${choice('billed', 'yearly', '<span>Yearly<small>Save 20%</small></span>', isBilledYearly)}
</fieldset>
<fieldset>${options.join('\n')}</fieldset>
<button>Save change</button>
</form>
</details>
<details>
<summary>Cancel plan</summary>
<p>You go back to the Free Plan at once and lose what your plan gives you.</p>
<form><input type="hidden" name="planId" value="none"><button class="plain">Yes, cancel my plan</button></form>
</details>`
  },

  send: ({ call, user }, { planId, billed }) => {
    const { store } = call.services
    if (!getPaidPlan(user)) throw new Refusal(409, 'not-a-member', 'You have no plan now.')
    if (planId === 'none') givePlan(store, user)
    else if (isPlan(planId)) givePlan(store, user, planId, billed === 'yearly')
    else throw invalid('Please choose a plan.')
    return ''
  },
})
