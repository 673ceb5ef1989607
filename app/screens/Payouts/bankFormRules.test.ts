import { expect, test } from 'vitest'
import { mistakesIn } from '../../domain/schema.ts'
import { bankAccountOf, noBank } from '../../domain/selling/payout.ts'
import { bankFormRules } from './bankFormRules.ts'

const address = { street1: '1 Elm St', city: 'Some city', state: 'Some state', zip: '1234' }
const us = { accountNumber: '000123456789', routingNumber: '110000000' }
const german = 'DE89370400440532013000'

const sentFrom = (country: string, typed: object) => {
  const values = { ...noBank, ssnLast4: '', ...typed, address: { ...address, country } }
  const rules = bankFormRules(country, true)
  const mistakes = Object.keys(mistakesIn(rules, values))
  if (mistakes.length > 0) return mistakes
  const { ssnLast4, ...bank } = rules.validateSync(values)
  const { accountNumber, routingNumber } = bankAccountOf(bank, country)
  return [accountNumber, routingNumber, ssnLast4]
}

test.each([
  ['US', { ...us, ssnLast4: '1234' }, [us.accountNumber, us.routingNumber, '1234']],
  ['US', { ...us, ssnLast4: '123456789' }, [us.accountNumber, us.routingNumber, '6789']],
  ['US', { ...us, ssnLast4: '123-45-6789' }, [us.accountNumber, us.routingNumber, '6789']],
  ['US', { ...us, ssnLast4: '12345' }, ['ssnLast4']],
  ['GB', { accountNumber: '12345678', routingNumber: '10-88-00' }, ['12345678', '108800', undefined]],
  ['GB', us, ['routingNumber']],
  [
    'CA',
    { accountNumber: '1234567', routingNumber: '12345', institutionNumber: '003' },
    ['1234567', '12345-003', undefined],
  ],
  ['CA', us, ['routingNumber', 'institutionNumber']],
  ['DE', { iban: 'IBAN: de89 3704 0044 0532 0130 00' }, [german, undefined, undefined]],
  ['DE', { iban: '\u202ADE89.3704.0044.0532.0130.00\u202C' }, [german, undefined, undefined]],
  // It has no IBANs, and nothing else is asked for yet.
  ['AU', { ...us, iban: german }, ['iban']],
])('in %s, of %j the payment provider gets %j', (country, typed, sent) => {
  expect(sentFrom(country, typed)).toEqual(sent)
})
