import { randomUUID } from 'node:crypto'
import { invalid } from '../http/refusal.ts'
import type { BankAccount, DetailsToken } from '../records.ts'
import type { Store } from '../store.ts'
import { type Form, post, wrongField } from './provider.ts'

/** How a bank is written in a country; our web site asks for it only in the US. */
const bankNumbers = new Map([
  ['US', /^\d{9}$/],
  ['GB', /^\d{6}$/],
  ['CA', /^\d{5}-\d{3}$/],
])

/** Checks the details of a bank account, and forgets all but what may be kept. */
export const readBankAccount = (fields: Form): BankAccount => {
  const { country = 'US', currency = 'usd', account_number = '', routing_number = '' } = fields
  const number = account_number.replace(/\s/g, '')
  if (!/^[\da-z]{4,34}$/i.test(number) || number === '000000000')
    throw wrongField('account_number', 'Please check the account number.')
  const bank = routing_number.trim()
  if ((bank || country === 'US') && bankNumbers.get(country)?.test(bank) === false)
    throw wrongField('routing_number', 'Please check the routing number.')
  return { last4: number.slice(-4), currency: currency.toLowerCase() }
}

/** `bank_account[country]` and its like, by the names within the brackets. */
const within = (form: Form, name: string): Form | undefined => {
  const fields = Object.entries(form).filter(([key]) => key.startsWith(`${name}[`))
  return fields.length > 0
    ? Object.fromEntries(fields.map(([key, v]) => [key.slice(name.length + 1, -1), v]))
    : undefined
}

/** Takes what a token stands for. It is good for one use. */
export const takeToken = (store: Store, about: DetailsToken['about'], id: unknown) => {
  const token = store.get('detailsTokens', String(id))
  if (token?.about !== about) throw invalid(`${about}: no such token.`)
  store.remove('detailsTokens', token.id)
  return token
}

export const tokenRoutes = [
  post('tokens', (form, { services: { store } }) => {
    const bank = within(form, 'bank_account')
    if (!bank && !within(form, 'account')) throw wrongField('account', 'Send a bank account or an account.')
    const { id } = bank
      ? store.save('detailsTokens', { id: `btok_${randomUUID()}`, about: 'bank', bank: readBankAccount(bank) })
      : store.save('detailsTokens', { id: `ct_${randomUUID()}`, about: 'account' })
    return { id, object: 'token', type: bank ? 'bank_account' : 'account' }
  }),
]
