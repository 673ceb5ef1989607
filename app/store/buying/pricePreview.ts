import type { PricePreview } from '../../domain/records/lineItems.ts'
import { action } from '../actions.ts'
import { failure, reducer, type Result, type StoredError } from '../reducer.ts'

/** `amount` in dollars as typed; null stands for the listing's own price. */
export const fetchLineItems = action('LINE_ITEMS_REQUESTED', (listingId: string, amount: number | null = null) => ({
  payload: { listingId, amount },
}))
export const lineItemsLoaded = action('LINE_ITEMS_SUCCESS', (orderEstimation: PricePreview) => ({ orderEstimation }))
export const lineItemsFailed = failure('LINE_ITEMS_ERROR')
export const resetLineItems = action('RESET_LINE_ITEMS')

export interface BookingState extends PricePreview {
  readonly isLoadingLineItems: boolean
  readonly errorOnLineItems: StoredError | null
  readonly resultOnLineItems: Result
}

const noPrice = { lineItems: undefined, payinTotal: undefined, payoutTotal: undefined }
const noPreview = { isLoadingLineItems: false, errorOnLineItems: null, resultOnLineItems: null, ...noPrice }
export const bookingScreen = reducer<BookingState>(noPreview, ({ on, operation }) => [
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
