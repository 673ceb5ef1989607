import type { PricePreview } from '../domain/lineItems.ts'
import { action } from './actions.ts'
import { acceptOffer, offerAcceptanceFailed, offerAccepted, offerFailed, offerPlaced, placeOffer } from './offers.ts'
import { failure, reducer, type Result, type StoredError } from './reducer.ts'

/** `amount` in dollars as typed; null stands for the listing's own price. */
export const fetchLineItems = action('LINE_ITEMS_REQUESTED', (listingId: string, amount: number | null = null) => ({
  payload: { listingId, amount },
}))
export const lineItemsLoaded = action('LINE_ITEMS_SUCCESS', (orderEstimation: PricePreview) => ({ orderEstimation }))
export const lineItemsFailed = failure('LINE_ITEMS_ERROR')
export const resetLineItems = action('RESET_LINE_ITEMS')

export interface BookingState extends PricePreview {
  readonly isLoadingOffer: boolean
  readonly errorOnOffer: StoredError | null
  readonly resultOnOffer: Result
  readonly isLoadingLineItems: boolean
  readonly errorOnLineItems: StoredError | null
  readonly resultOnLineItems: Result
}

const noPrice = { lineItems: undefined, payinTotal: undefined, payoutTotal: undefined }
const noPreview = { isLoadingLineItems: false, errorOnLineItems: null, resultOnLineItems: null, ...noPrice }
const initial: BookingState = {
  isLoadingOffer: false,
  errorOnOffer: null,
  resultOnOffer: null,
  ...noPreview,
}

export const bookingScreen = reducer(initial, ({ on, operation }) => [
  operation({
    request: [placeOffer, acceptOffer],
    success: [offerPlaced, offerAccepted],
    failure: [offerFailed, offerAcceptanceFailed],
    names: ['isLoadingOffer', 'errorOnOffer', 'resultOnOffer'],
  }),
  on(lineItemsLoaded, (_, { orderEstimation }) => orderEstimation),
  operation({
    request: fetchLineItems,
    success: lineItemsLoaded,
    failure: lineItemsFailed,
    names: ['isLoadingLineItems', 'errorOnLineItems', 'resultOnLineItems'],
  }),
  // No price stays beside an amount that it is not for.
  on(fetchLineItems, () => noPrice),
  on(resetLineItems, () => noPreview),
])
