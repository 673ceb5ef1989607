import type { Money } from '../money.ts'
import type { ListingData } from '../records/listingData.ts'
import type { MyUser } from '../records/records.ts'

const currencies = new Set('eur dkk gbp nok sek usd czk aud nzd cad pln chf'.split(' '))

/**
 * Whether buyers can pay in four parts: not what they win, and only in the currency of the seller's account. Undefined
 * while nobody knows what that account can do.
 */
export function canPayWithKlarna(
  { isKlarnaEnabled, defaultCurrency }: MyUser,
  price: Money,
  type?: ListingData['type'],
): boolean | undefined {
  const currency = price.currency.toLowerCase()
  const isAccepted = currencies.has(currency) && defaultCurrency?.toLowerCase() === currency
  return isKlarnaEnabled && type !== 'auction' && isAccepted
}
