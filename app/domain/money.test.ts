import { expect, test } from 'vitest'
import { formatMoney, formatMoneyWithoutCurrency, getMoney, getMoneyToCents, readCents, readDollars } from './money.ts'

test.each([
  [1999, 19.99],
  [5, 0.05],
  [0, 0],
  [115, 1.15],
])('%i cents are %d dollars and back', (cents, units) => {
  expect(getMoney(cents)).toBe(units)
  expect(getMoneyToCents(units)).toBe(cents)
})

test('an absent amount compares with nothing and stays absent', () => {
  expect(getMoney(undefined)).toBeNaN()
  expect(getMoneyToCents(undefined)).toBeUndefined()
})

const usd = (amount: number) => ({ amount, currency: 'USD' })

test.each([
  [123450, '$1,234.50', '$1,234.50'],
  [100000000, '$1,000,000.00', '$1,000,000'],
  [5, '$0.05', '$0.05'],
  [-700, '-$7.00', '-$7'],
  [1252.5, '$12.53', '$12.53'],
  [99999.5, '$1,000.00', '$1,000'],
])('%d cents read %s, in short %s', (cents, text, short) => {
  expect(formatMoney(usd(cents))).toBe(text)
  expect(formatMoney(usd(cents), true)).toBe(short)
  expect(formatMoneyWithoutCurrency(usd(cents))).toBe(text.replace('$', ''))
})

test('no amount is no text', () => {
  expect(formatMoney({})).toBe('')
  expect(formatMoney(undefined)).toBe('')
})

test.each([
  ['27', 27],
  [' 27.90 ', 27],
  ['27,50', 27],
  ['1,500', 1500],
  ['1,234,567.8', 1_234_567],
  ['1.500', NaN],
  ['12.345', NaN],
  ['12,34,567', NaN],
  ['-5', NaN],
  ['1e3', NaN],
  ['', NaN],
])('of “%s” the whole dollars are %d', (typed, dollars) => {
  expect(readDollars(typed)).toBe(dollars)
})

test.each([
  ['19.99', 1999],
  ['12.345', 1235],
  ['1.005', 101],
  ['0.5', 50],
  ['.5', 50],
  ['19,99', 1999],
  ['1,200', 120_000],
  ['1,200.50', 120_050],
  ['1.200', NaN],
  ['1.2.3', NaN],
  ['12 50', NaN],
  ['$12', NaN],
  ['.', NaN],
  ['', NaN],
])('“%s” is %d cents', (typed, cents) => {
  expect(readCents(typed)).toBe(cents)
})
