import type { DeliveryAddress } from '../../domain/address.ts'
import type { Rates } from '../../domain/buying/shippingRates.ts'
import { getShippingRates } from '../backendOperations.ts'
import type { QueryConfig } from '../query.ts'
import type { Token } from '../tokenStore.ts'

interface RatesRequest {
  readonly listingId: string
  readonly addressTo: DeliveryAddress
  readonly quantity: number
  readonly customerMembership: string
}

export const queryShippingRates = (request: RatesRequest, token: Token | null): QueryConfig<Rates> => ({
  call: () => getShippingRates(request, token),
  transform: ({ rates = [], noPromo, hasNoFlatRates, isDomesticShipping = false, ownShipping = false }) => ({
    rates,
    noPromo,
    hasNoFlatRates,
    isDomesticShipping,
    ownShipping,
  }),
  update: {},
})
