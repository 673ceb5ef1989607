import type { DeliveryAddress } from '../../domain/address.ts'
import { readCountry } from '../../domain/countries.ts'
import type { MyUser } from '../../domain/records.ts'
import { plainPhone } from './addressRules.ts'

export const savedAddressOf = ({ protectedData }: Partial<MyUser>) =>
  protectedData?.address as DeliveryAddress | undefined

/** With what the form begins: the address that is known, where the profile helps out. */
export function startAddress(user: Partial<MyUser>, known?: DeliveryAddress): DeliveryAddress {
  const { firstName = '', lastName = '', protectedData, email } = user
  const phone = known?.phone || (protectedData?.phoneNumber as string | undefined)
  return {
    ...known,
    name: known?.name || `${firstName} ${lastName}`.trim(),
    email,
    // Older addresses have it by its name.
    country: known?.country && readCountry(known.country),
    ...(phone && { phone: plainPhone(phone) }),
  }
}

const parts = ['name', 'phone', 'street1', 'street2', 'city', 'state', 'zip', 'country'] as const

export const isSameAddress = (one: DeliveryAddress, other: DeliveryAddress = {}) =>
  parts.every(part => plainPhone(one[part]) === plainPhone(other[part]))
