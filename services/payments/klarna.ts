import type { Call } from '../http/router.ts'
import type { Intent, Ticket } from '../records.ts'
import { hosted } from './hosted.ts'
import { isPaid, toPay } from './intents.ts'
import { dollars } from './plans.ts'

const intentOf = ({ services: { store } }: Call, { intentId = '' }: Ticket['wish']) => store.get('intents', intentId)

/** Lets a buyer pay in four parts, or change their mind. */
export const klarnaRoutes = hosted('klarna', {
  title: 'Pay in 4',
  back: ({ returnUrl = '' }) => returnUrl,

  show: ({ call, wish }) => {
    const intent = intentOf(call, wish)
    if (intent?.status !== 'requires_action')
      return `<h1 class="strong">${isPaid(intent) ? 'This is paid.' : 'This payment is no longer open.'}</h1>`
    const { amount } = intent
    const part = Math.floor(amount / 4)
    const line = (when: string, cents: number) =>
      `<div class="line"><span>${when}</span><span>${dollars(cents)}</span></div>`
    return `<h1>4 interest-free payments</h1>
<p class="price">${dollars(amount)}</p>
<div class="box">
${line('Today', amount - 3 * part)}
${line('In 2 weeks', part)}
${line('In 4 weeks', part)}
${line('In 6 weeks', part)}
</div>
<form><input type="hidden" name="choice" value="pay"><button>Pay</button></form>
<form><input type="hidden" name="choice" value="cancel"><button class="plain">Cancel</button></form>`
  },

  send: ({ call, wish }, { choice }) => {
    const intent = toPay(intentOf(call, wish))
    const outcome: Partial<Intent> =
      choice === 'pay'
        ? { status: 'succeeded', error: undefined }
        : { status: 'requires_payment_method', error: { code: 'canceled', message: 'The payment was canceled.' } }
    // Another page of the same payment may have been quicker.
    if (!isPaid(intent)) call.services.store.save('intents', { ...intent, ...outcome })
    return wish.returnUrl!
  },
})
