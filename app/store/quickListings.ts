import { action } from './actions.ts'
import type { Ids, Page, Paging } from './paging.ts'
import { failure, idle, reducer, type Operation } from './reducer.ts'

/** The seller's invoices, which are private listings. */
export const fetchQuickListings = action('QUICK_LISTINGS_REQUESTED', () => ({ payload: { isNewSearch: true } }))
export const quickListingsLoaded = action(
  'QUICK_LISTINGS_SUCCESS',
  (page: Page & { readonly listingsToView: Ids }) => page,
)
export const quickListingsFailed = failure('QUICK_LISTINGS_ERROR')

export interface QuickListingsState extends Operation, Paging {
  readonly listingsToView: Ids
}

export const quickListings = reducer<QuickListingsState>({ ...idle, listingsToView: [] }, ({ operation }) => [
  operation({
    request: fetchQuickListings,
    success: quickListingsLoaded,
    failure: quickListingsFailed,
    pages: ['listingsToView'],
  }),
])
