import { formatCountry, readCountry } from './countries.ts'

/** Where orders to other countries are sent first. */
export interface IntlShippingAddress {
  readonly name: string
  readonly street1: string
  readonly street2?: string
  readonly city: string
  readonly zip: string
  readonly state: string
  readonly country: string
  readonly phone: string
}

/** Where an order is sent, and who takes it there. Orders keep it as it was chosen; old ones may lack anything. */
export interface DeliveryAddress {
  readonly name?: string
  readonly email?: string
  readonly phone?: string
  readonly street1?: string
  readonly street2?: string
  readonly city?: string
  readonly state?: string
  readonly zip?: string
  /** Two letters. */
  readonly country?: string
  /** All of it in one line. */
  readonly address?: string
}

/** What an address consists of, and who takes the order there. */
export const addressParts = ['name', 'phone', 'street1', 'street2', 'city', 'state', 'zip', 'country'] as const

/** As it is sent: without the blanks and brackets with which people write it. */
export const plainPhone = (phone = '') => phone.replace(/[\s()-]/g, '')

export const isSameAddress = (one: DeliveryAddress = {}, other: DeliveryAddress = {}) =>
  addressParts.every(part => plainPhone(one[part]) === plainPhone(other[part]))

/** The line of an address whose parts somebody may have put right since it was found. */
export function lineOf(parts: DeliveryAddress) {
  const { address = '', street1 = '', city = '', state, zip = '', country = '' } = parts
  const isSame = address.startsWith(street1) && address.includes(city) && address.includes(zip)
  if (isSame && endsAsBefore(parts)) return address
  return [street1, city, `${state ?? ''} ${zip}`.trim(), formatCountry(readCountry(country))].filter(Boolean).join(', ')
}

function endsAsBefore({ address = '', state = '', zip = '', country = '' }: DeliveryAddress) {
  const [last = '', ...before] = address.split(', ').toReversed()
  // Many countries do without the state; where it is named, it is by its code.
  const area = before.slice(0, -1).join(' ').replace(zip, '')
  const states: readonly string[] = area.match(/\b[A-Z]{2,3}\b/g) ?? []
  return readCountry(last) === readCountry(country) && (states.length === 0 || states.includes(state))
}
