import type { DeliveryAddress } from '../../domain/address.ts'
import type { Rates } from '../../domain/buying/shippingRates.ts'
import { getShippingRatesFromUser } from '../backendOperations.ts'
import type { QueryConfig } from '../query.ts'
import type { Token } from '../tokenStore.ts'

interface RatesRequest {
  /** The host. */
  readonly userId: string
  readonly addressTo: DeliveryAddress
  readonly customerMembership: string
}
interface Found extends Omit<Rates, 'ownShipping'> {
  readonly shippingAddressFrom?: DeliveryAddress
}

/** How a host's plants can be sent, before it is known which. */
export const queryHostRates = (request: RatesRequest, token: Token | null): QueryConfig<Found> => ({
  call: () => getShippingRatesFromUser(request, token),
  transform: ({ rates = [], noPromo, hasNoFlatRates, isDomesticShipping = false, shippingAddressFrom }) => ({
    rates,
    noPromo,
    hasNoFlatRates,
    isDomesticShipping,
    shippingAddressFrom,
  }),
  update: {},
})
