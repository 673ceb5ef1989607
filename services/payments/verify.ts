import { escapeHtml } from '../cms/html.ts'
import { saveUser } from '../marketplace/keep.ts'
import { hosted } from './hosted.ts'
import { payoutAccount } from './payoutAccount.ts'

/** Lets a seller confirm who is paid. From then on the account may sell and be paid out. */
export const verifyRoutes = hosted('verify', {
  title: 'Verify your payout account',
  back: '',

  show: ({ user }) => `<h1 class="strong">Verify your payout account</h1>
<p>Please check your details. We need them to pay you for your sales.</p>
<div class="box">
<div class="line"><span class="quiet">Name</span><span>${escapeHtml(`${user.firstName} ${user.lastName}`)}</span></div>
<div class="line"><span class="quiet">E-mail</span><span class="email">${escapeHtml(user.email)}</span></div>
<div class="line"><span class="quiet">Bank account</span><span>${user.bank ? `•••• ${escapeHtml(user.bank.last4)}` : 'None yet'}</span></div>
</div>
<form><button>Finish</button></form>`,

  send: ({ call, user }) => {
    saveUser(call.services.store, { ...user, payout: payoutAccount('active', user.payout?.default_currency) })
    return ''
  },
})
