import type { DeliveryAddress } from '../address.ts'
import type { MyUser } from '../records/records.ts'

/** Who pays, as the payment provider wants to know it. */
export interface Payer {
  readonly email?: string
  readonly name: string
  readonly phone: string
  readonly address: DeliveryAddress
}

/** Whoever gave no number with their profile gave one with the address. */
export const payerOf = (
  { email, firstName = '', lastName = '', protectedData }: MyUser,
  address: DeliveryAddress = {},
): Payer => ({
  email,
  name: `${firstName} ${lastName}`,
  phone: protectedData?.phoneNumber || address.phone || '',
  address,
})
