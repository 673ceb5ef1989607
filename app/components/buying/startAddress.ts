import { addressParts, type DeliveryAddress, plainPhone } from '../../domain/address.ts'
import { readCountry } from '../../domain/countries.ts'
import type { MyUser } from '../../domain/records/records.ts'

export const savedAddressOf = ({ protectedData }: Partial<MyUser>) =>
  protectedData?.address as DeliveryAddress | undefined

const told: readonly string[] = [...addressParts, 'address']

/** With what the form begins: the address that is known, where the profile helps out. Its seller learns no more of it than is told here. */
export function startAddress(user: Partial<MyUser>, known?: DeliveryAddress): DeliveryAddress {
  const { firstName = '', lastName = '', protectedData, email } = user
  const phone = known?.phone || (protectedData?.phoneNumber as string | undefined)
  return {
    ...Object.fromEntries(Object.entries(known ?? {}).filter(([part]) => told.includes(part))),
    name: known?.name || `${firstName} ${lastName}`.trim(),
    email,
    // Older addresses have it by its name.
    country: known?.country && readCountry(known.country),
    ...(phone && { phone: plainPhone(phone) }),
  }
}
