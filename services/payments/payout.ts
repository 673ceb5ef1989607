import { escapeHtml } from '../cms/html.ts'
import { saveUser } from '../marketplace/keep.ts'
import type { User } from '../records.ts'
import { hosted } from './hosted.ts'
import { payoutAccount } from './payoutAccount.ts'
import { readBankAccount } from './tokens.ts'

const countryOf = ({ protectedData }: User) => String(protectedData.country ?? 'US')
const currencies: Readonly<Record<string, string>> = { US: 'usd', CA: 'cad', GB: 'gbp' }

const field = (name: string, label: string, keys = 'text') =>
  `<label class="field">${label}<input name="${name}" inputmode="${keys}" autocomplete="off" spellcheck="false" required></label>`

/** Where a seller gives or changes the bank account for payouts. */
export const payoutRoutes = hosted('payout', {
  title: 'Bank account',
  back: '',

  show: ({ user }) => {
    const fields =
      countryOf(user) === 'US'
        ? field('routing_number', 'Routing number', 'numeric') + field('account_number', 'Account number', 'numeric')
        : field('account_number', 'IBAN or account number')
    return `<h1 class="strong">${user.bank ? 'Change your bank account' : 'Add your bank account'}</h1>
<p>${user.bank ? `Your sales are paid out to the account ending in ${escapeHtml(user.bank.last4)}.` : 'Your sales are paid out to this account.'}</p>
<form>
${fields}
<button>Save</button>
</form>`
  },

  send: ({ call, user }, form) => {
    const country = countryOf(user)
    const currency = user.payout?.default_currency ?? currencies[country] ?? 'eur'
    const bank = readBankAccount({ ...form, country, currency })
    saveUser(call.services.store, { ...user, bank, payout: user.payout ?? payoutAccount('pending', currency) })
    return ''
  },
})
