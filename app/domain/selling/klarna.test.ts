import { expect, test } from 'vitest'
import { canPayWithKlarna } from './klarna.ts'

const seller = { isKlarnaEnabled: true, defaultCurrency: 'usd' }
const price = (currency = 'USD') => ({ amount: 2000, currency })

test.each([
  ['a sale', true, [seller, price(), 'sell']],
  ['an auction', false, [seller, price(), 'auction']],
  ['a price in another currency than the account has', false, [{ ...seller, defaultCurrency: 'eur' }, price()]],
  ['a currency that nobody can pay so', false, [{ ...seller, defaultCurrency: 'jpy' }, price('JPY')]],
  ['an account that may not', false, [{ ...seller, isKlarnaEnabled: false }, price()]],
  ['an account that is not known yet', undefined, [{}, price()]],
] as const)('whether one can pay %s in four parts: %s', (_, can, [me, money, type]) =>
  expect(canPayWithKlarna(me, money, type)).toBe(can),
)
