import { expect, test } from 'vitest'
import { isAccountNumber, isPayoutIban, isRoutingNumber } from './bankAccount.ts'

test.each([
  [isPayoutIban, 'FR1420041010050500013M02606', true],
  [isPayoutIban, 'DE89370400440532013000', true],
  [isPayoutIban, 'GB29NWBK60161331926819', true],
  [isPayoutIban, 'MT84MALT011000012345MTLCAST001S', true],
  [isPayoutIban, 'FR89370400440532013000', true],
  // Digits swapped, one too few, the length of another country, no country.
  [isPayoutIban, 'DE89370400440532010300', false],
  [isPayoutIban, 'DE8937040044053201300', false],
  [isPayoutIban, 'NL89370400440532013000', false],
  [isPayoutIban, '000123456789', false],
  [isPayoutIban, undefined, false],
  [isRoutingNumber, '110000000', true],
  [isRoutingNumber, '021000021', true],
  [isRoutingNumber, '021000012', false],
  [isRoutingNumber, '000000000', false],
  [isRoutingNumber, '990000006', false],
  [isRoutingNumber, '11000000', false],
  [isAccountNumber, '000123456789', true],
  [isAccountNumber, '123', false],
  [isAccountNumber, '12345678A', false],
] as const)('%o of %s: %s', (test, text, isSound) => {
  expect(test(text)).toBe(isSound)
})
