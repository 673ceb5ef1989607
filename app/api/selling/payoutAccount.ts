import { askPaymentApi } from '../../device/payments/paymentApi'
import { shallowMerge } from '../../domain/records/merge.ts'
import type { Entities, MyUser } from '../../domain/records/records.ts'
import type { BankAccount, PayoutRecord } from '../../domain/selling/payout.ts'
import { settings } from '../../settings.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import type { Call, QueryConfig } from '../query.ts'
import { queryText } from '../queryText.ts'
import type { One } from '../resources.ts'
import type { Token } from '../tokenStore.ts'

type Fields = Readonly<Record<string, string | undefined>>

/** Stands for details that the payment provider was told; it is good for one use. */
const createToken = (fields: Fields): QueryConfig<string> => ({
  call: async () => {
    const { status, body } = await askPaymentApi('POST', 'tokens', fields)
    return { status, data: body }
  },
  transform: (answer: { id?: string }) => {
    if (!answer.id) throw new Error('The payment provider gave no token')
    return answer.id
  },
  update: {},
})

export const createBankAccountToken = ({ firstName, lastName }: MyUser, bank: BankAccount) =>
  createToken({
    'bank_account[country]': bank.country,
    'bank_account[currency]': bank.currency,
    'bank_account[account_holder_name]': [firstName, lastName].filter(Boolean).join(' ') || undefined,
    'bank_account[account_holder_type]': 'individual',
    'bank_account[account_number]': bank.accountNumber,
    'bank_account[routing_number]': bank.routingNumber,
  })

export const createAccountToken = (
  { email, firstName, lastName }: MyUser,
  { isCompany, address, ssnLast4 }: PayoutRecord['stripeAccountIndividualInfo'],
) => {
  const type = isCompany ? 'company' : 'individual'
  const person = {
    'account[individual][email]': email,
    'account[individual][first_name]': firstName,
    'account[individual][last_name]': lastName,
    'account[individual][ssn_last_4]': ssnLast4,
  }
  return createToken({
    'account[business_type]': type,
    'account[tos_shown_and_accepted]': 'true',
    ...(!isCompany && person),
    [`account[${type}][address][city]`]: address.city ?? undefined,
    [`account[${type}][address][state]`]: address.state || undefined,
    [`account[${type}][address][line1]`]: address.street1,
    [`account[${type}][address][postal_code]`]: address.postalCode,
  })
}

/** From the answer on, the person's record knows of the account, whether or not it can be read again. */
const changePayoutAccount = (call: Call): QueryConfig<Pick<Entities, 'myUser'>> => ({
  call,
  changesMyUser: true,
  transform: () => ({ myUser: { stripeConnected: true } }),
  update: { myUser: shallowMerge },
})

export const createPayoutAccount = (
  client: MarketplaceClient,
  tokens: { readonly accountToken: string; readonly bankAccountToken: string },
  country?: string,
) =>
  changePayoutAccount(() =>
    client.stripeAccount.create({
      ...tokens,
      requestedCapabilities: ['card_payments', 'transfers', 'klarna_payments'],
      country,
      businessProfileMCC: '7278',
      businessProfileURL: settings.webBaseUrl,
    }),
  )

export const replaceBankAccount = (client: MarketplaceClient, bankAccountToken: string) =>
  changePayoutAccount(() => client.stripeAccount.update({ bankAccountToken }))

/** The hosted page where a seller proves who they are. */
export const fetchVerificationLink = (client: MarketplaceClient): QueryConfig<string | undefined> => ({
  call: () =>
    client.stripeAccountLinks.create({
      failureURL: settings.webBaseUrl,
      successURL: settings.webBaseUrl,
      type: 'custom_account_verification',
      collect: 'currently_due',
    }),
  transform: (answer: One<'stripeAccountLink'>) => answer.data.attributes?.url,
  update: {},
})

/** The page of our web site where sellers change what concerns their payouts; the address signs them in there. */
export const payoutPage = (token: Token | null) => {
  const session = Object.entries(token ?? {}).map(([field, value]) => [`authToken[${field}]`, value])
  return `${settings.webBaseUrl}/api/login-redirect?${queryText({ ...Object.fromEntries(session), path: '/account/payments' })}`
}
