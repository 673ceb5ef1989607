import { afterEach, expect, test, vi } from 'vitest'
import { noBank, payoutRecordOf } from '../../domain/selling/payout.ts'
import { createAccountToken, createBankAccountToken, payoutPage } from './payoutAccount.ts'

const ivy = { email: 'ivy@fernquill.test', firstName: 'Ivy', lastName: 'Chen' }
const bank = { ...noBank, accountNumber: '000123456789', routingNumber: '110000000' }
const iban = 'FR1420041010050500013M02606'
const address = { street1: '1 Elm St', city: 'Austin', state: 'TX', zip: '78701', country: 'US' }
const inFrance = { street1: '2 Rue Verte', city: 'Lyon', state: '', country: 'FR' }

afterEach(() => vi.unstubAllGlobals())

test.each([
  [
    'a person in the US, with a routing number',
    ivy,
    payoutRecordOf(bank, { address, country: 'US', ssnLast4: '1234' }),
    'US USD Ivy Chen individual 000123456789 110000000',
    {
      'account[business_type]': 'individual',
      'account[tos_shown_and_accepted]': 'true',
      'account[individual][email]': 'ivy@fernquill.test',
      'account[individual][first_name]': 'Ivy',
      'account[individual][last_name]': 'Chen',
      'account[individual][ssn_last_4]': '1234',
      'account[individual][address][city]': 'Austin',
      'account[individual][address][state]': 'TX',
      'account[individual][address][line1]': '1 Elm St',
      'account[individual][address][postal_code]': '78701',
    },
  ],
  [
    'a company in France, with an IBAN, without a state and last name',
    { ...ivy, lastName: undefined },
    payoutRecordOf({ ...bank, iban }, { address: inFrance, country: 'FR', postalCode: '69001', isCompany: true }),
    'FR USD Ivy individual FR1420041010050500013M02606',
    {
      'account[business_type]': 'company',
      'account[tos_shown_and_accepted]': 'true',
      'account[company][address][city]': 'Lyon',
      'account[company][address][line1]': '2 Rue Verte',
      'account[company][address][postal_code]': '69001',
    },
  ],
])('the payment provider is told of %s', async (_, me, record, account, holder) => {
  const told: Record<string, string>[] = []
  vi.stubGlobal('fetch', (_url: string, { body }: { body: string }) => {
    told.push(Object.fromEntries(new URLSearchParams(body)))
    return Promise.resolve(Response.json({ id: 'tok' }))
  })
  await createBankAccountToken(me, record).call()
  await createAccountToken(me, record.stripeAccountIndividualInfo).call()
  expect(Object.values(told[0]!).join(' ')).toBe(account)
  expect(told[1]).toEqual(holder)
})

test('the page for payouts gets every field of the session, then the path', () => {
  expect(payoutPage({ access_token: 'a/b', expires_in: 600 })).toMatch(
    /\/api\/login-redirect\?authToken%5Baccess_token%5D=a%2Fb&authToken%5Bexpires_in%5D=600&path=%2Faccount%2Fpayments$/,
  )
})
