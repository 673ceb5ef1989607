import { expect, test } from 'vitest'
import { lineOf } from './address.ts'
import { readCountry } from './countries.ts'

test('the line of an address follows its parts', () => {
  const miami = { street1: '77 24th Street', city: 'Miami', state: 'FL', zip: '33137', country: 'US' }
  const address = '77 24th Street, Miami, FL 33137, USA'
  expect(lineOf({ ...miami, address })).toBe(address)
  expect(lineOf({ ...miami, address, street1: '7 24th Street' })).toMatch(/^7 24th Street, Miami/)
  expect(lineOf({ ...miami, address, city: 'Austin' })).toBe('77 24th Street, Austin, FL 33137, United States')
  expect(lineOf({ ...miami, address, state: 'TX' })).toBe('77 24th Street, Miami, TX 33137, United States')
  expect(lineOf({ ...miami, address, country: 'CA' })).toBe('77 24th Street, Miami, FL 33137, Canada')
})

test.each([
  [
    'Torstraße 1, 10119 Berlin, Germany',
    { street1: 'Torstraße 1', city: 'Berlin', state: 'BE', zip: '10119', country: 'DE' },
  ],
  [
    '1 King St, London SW1A 1AA, UK',
    { street1: '1 King St', city: 'London', state: 'England', zip: 'SW1A 1AA', country: 'GB' },
  ],
  [
    '5 Sejong-daero, Seoul 04524, South Korea',
    { street1: '5 Sejong-daero', city: 'Seoul', state: '', zip: '04524', country: 'KR' },
  ],
])('a line stays as the map wrote it: %s', (address, parts) => expect(lineOf({ ...parts, address })).toBe(address))

test.each([
  ['U.S.A.', 'US'],
  ['United States of America', 'US'],
  ['de', 'DE'],
  [' france', 'FR'],
  ['UX', 'UX'],
])('a country typed as "%s" is %s', (typed, code) => expect(readCountry(typed)).toBe(code))
