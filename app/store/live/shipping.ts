import { type DeliveryAddress, isSameAddress } from '../../domain/address.ts'
import { isStillOffered, type Rates, type ShippingRate } from '../../domain/buying/shippingRates.ts'
import { action } from '../actions.ts'
import { byId, idle, type Operation, reducer, type StoredError } from '../reducer.ts'

/** Between which addresses the plants of a show go. */
export interface ShippingDetails {
  readonly shippingAddressTo: DeliveryAddress
  readonly shippingAddressFrom?: DeliveryAddress
}
type LiveRates = Omit<Rates, 'ownShipping'>

/** Asks how plants of this host can be sent to the address that the buyer's profile names by now. */
export const fetchUserShippingRates = action('FETCH_SHIPPING_USER_RATES_REQUEST', (liveId: string, userId: string) => ({
  liveId,
  payload: { userId },
}))
export const userShippingRatesLoaded = action(
  'FETCH_SHIPPING_USER_RATES_SUCCESS',
  (liveId: string, found: LiveRates, shippingDetails: ShippingDetails) => ({ liveId, found, shippingDetails }),
)
export const userShippingRatesFailed = action(
  'FETCH_SHIPPING_USER_RATES_ERROR',
  (liveId: string, error: StoredError) => ({ liveId, error }),
)
/** Chooses one of the rates for all that is bought in the show. */
export const saveShippingRate = action('SAVE_LIVE_SHIPPING_RATE_REQUEST', (liveId: string, shippingRateId: string) => ({
  liveId,
  payload: { shippingRateId },
}))
/** Looks what was chosen for the show earlier. */
export const retrieveShippingRate = action('RETRIEVE_LIVE_SHIPPING_RATE_REQUEST', (liveId: string) => ({ liveId }))
export const shippingRateRetrieved = action(
  'RETRIEVE_LIVE_SHIPPING_RATE_SUCCESS',
  (liveId: string, chosen: ChosenRate) => ({ liveId, chosen }),
)

/** Whoever has seen what they lack before they can buy in a show is not asked for it again, also when its room is built anew. */
export const needsSeen = action('LIVE_NEEDS_SEEN', (liveId: string, areNeedsSeen: boolean) => ({
  liveId,
  areNeedsSeen,
}))

export type ChosenRate = Pick<LiveShipping, 'selectedRate' | 'shippingDetails'>
/** How the buyer has the plants of one show sent. */
export interface LiveShipping extends Operation, LiveRates {
  /** It is known whether anything was chosen earlier. */
  readonly isRetrieved?: boolean
  readonly areNeedsSeen?: boolean
  readonly shippingDetails?: ShippingDetails
  readonly selectedRate?: ShippingRate
}
const noRates: LiveRates = { rates: [], isDomesticShipping: false }
export const noShipping: LiveShipping = { ...idle, ...noRates }

const isHeld = ({ selectedRate, shippingDetails: before }: LiveShipping, rates: LiveRates, now: ShippingDetails) =>
  selectedRate !== undefined &&
  isSameAddress(before?.shippingAddressTo, now.shippingAddressTo) &&
  isStillOffered({ id: selectedRate.object_id, amount: selectedRate.amount }, { ...rates, ownShipping: false })

const shipping = reducer(noShipping, ({ on, operation }) => [
  operation({ request: fetchUserShippingRates, success: userShippingRatesLoaded, failure: userShippingRatesFailed }),
  on(fetchUserShippingRates, () => noRates),
  // A rate is chosen for an address and at a price.
  on(userShippingRatesLoaded, (now, { found, shippingDetails }) => ({
    ...found,
    shippingDetails,
    selectedRate: isHeld(now, found, shippingDetails) ? now.selectedRate : undefined,
  })),
  on(saveShippingRate, ({ rates, selectedRate }, { payload }) => ({
    selectedRate: rates.find(({ object_id }) => object_id === payload.shippingRateId) ?? selectedRate,
  })),
  on(needsSeen, (_, { areNeedsSeen }) => ({ areNeedsSeen })),
  // What was chosen since is newer.
  on(shippingRateRetrieved, ({ shippingDetails }, { chosen }) => ({
    isRetrieved: true,
    ...(!shippingDetails && chosen),
  })),
])

/** By the id of the show. */
export const shippings = byId('liveId', shipping)
