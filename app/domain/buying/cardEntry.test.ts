import { expect, test } from 'vitest'
import { groupCardNumber, groupExpiry, isCardNumber, isExpiryAhead, isSecurityCode } from './cardEntry.ts'

test.each([
  ['4242424242424242', '4242 4242 4242 4242', true],
  ['4242 4242 4242 4243', '4242 4242 4242 4243', false],
  ['378282246310005', '3782 822463 10005', true],
  ['42424', '4242 4', false],
  ['no digits', '', false],
])('the number %s reads %s', (number, grouped, isWhole) => {
  expect(groupCardNumber(number)).toBe(grouped)
  expect(isCardNumber(number)).toBe(isWhole)
})

test.each([
  ['1', '1', false],
  ['5', '05', false],
  ['0527', '05 / 27', true],
  ['427', '04 / 27', false],
  ['1/', '01', false],
  ['1/30', '01 / 30', true],
  ['12/2030', '12 / 30', true],
  ['12 / 203', '12 / 203', false],
  ['12 / 301', '12 / 30', true],
  ['13 / 27', '13 / 27', false],
])('the expiry date %s reads %s', (expiry, grouped, isGood) => {
  expect(groupExpiry(expiry)).toBe(grouped)
  expect(isExpiryAhead(grouped, new Date(2027, 4, 31, 23).getTime())).toBe(isGood)
})

test('one kind of card has a longer security code', () => {
  expect(isSecurityCode('123', '4242 4242 4242 4242')).toBe(true)
  expect(isSecurityCode('123', '3782 822463 10005')).toBe(false)
  expect(isSecurityCode('1234', '3782 822463 10005')).toBe(true)
})
