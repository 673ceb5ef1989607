import { hasIbans, isIban } from './iban.ts'

/** How a country names its bank accounts; "unknown" where we cannot ask for them yet. */
export type BankNaming = 'routingNumber' | 'sortCode' | 'transitNumber' | 'iban' | 'unknown'

export const bankNamingOf = (country: string): BankNaming => {
  if (country === 'US') return 'routingNumber'
  if (country === 'CA') return 'transitNumber'
  if (['UK', 'GB', 'GBP'].includes(country)) return 'sortCode'
  return hasIbans(country) ? 'iban' : 'unknown'
}

/** The payment provider's own example, with which payouts are tried out; one digit short of a French one. */
const example = 'FR89370400440532013000'

export const isPayoutIban = (text = '') => text === example || isIban(text)

/** Banks number them as they like, with 4 to 17 digits. */
export const isAccountNumber = (text = '') => /^\d{4,17}$/.test(text)

const weights = [3, 7, 1]

/** It begins with the number of a federal district, and its last digit proves the others. */
export const isRoutingNumber = (text = '') =>
  /^(0\d|1[0-2]|2[1-9]|3[0-2]|6[1-9]|7[0-2]|80)\d{7}$/.test(text) &&
  Number(text) > 0 &&
  [...text].reduce((sum, digit, place) => sum + Number(digit) * weights[place % 3]!, 0) % 10 === 0
