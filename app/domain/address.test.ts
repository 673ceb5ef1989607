import { expect, test } from 'vitest'
import { lineOf } from './address.ts'
import { readCountry } from './countries.ts'

test('the line of an address follows its parts', () => {
  const miami = { street1: '77 24th Street', city: 'Miami', state: 'FL', zip: '33137', country: 'US' }
  const address = '77 24th Street, Miami, FL 33137, USA'
  expect(lineOf({ ...miami, address })).toBe(address)
  expect(lineOf({ ...miami, address, street1: '7 24th Street' })).toMatch(/^7 24th Street, Miami/)
  expect(lineOf({ ...miami, address, city: 'Austin' })).toBe('77 24th Street, Austin, FL 33137, United States')
})

test.each([
  ['U.S.A.', 'US'],
  ['United States of America', 'US'],
  ['de', 'DE'],
  [' france', 'FR'],
  ['UX', 'UX'],
])('a country typed as "%s" is %s', (typed, code) => expect(readCountry(typed)).toBe(code))
