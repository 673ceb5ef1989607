import { action } from '../actions.ts'
import type { Ids, Page, PageRequest, Paging } from '../paging.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'
import type { RootState } from '../root.ts'
import { listingMoved } from './listingWrites.ts'

/** The seller's invoices, which are private listings. */
export const fetchQuickListings = action(
  'QUICK_LISTINGS_REQUESTED',
  (payload: PageRequest = { isNewSearch: true }) => ({
    payload,
  }),
)
export const quickListingsLoaded = action(
  'QUICK_LISTINGS_SUCCESS',
  (page: Page & { readonly listingsToView: Ids; readonly beingPaid: Ids }) => page,
)
export const quickListingsFailed = failure('QUICK_LISTINGS_ERROR')

export interface QuickListingsState extends Operation, Paging {
  readonly listingsToView: Ids
  /** Their buyers have begun to pay: that may yet come to nothing. */
  readonly beingPaid: Ids
}

export const quickListings = reducer<QuickListingsState>(
  { ...idle, listingsToView: [], beingPaid: [] },
  ({ on, operation }) => [
    operation({
      request: fetchQuickListings,
      success: quickListingsLoaded,
      failure: quickListingsFailed,
      pages: ['listingsToView'],
      take: ['beingPaid'],
    }),
    on(listingMoved, ({ listingsToView }, { listingId }) => ({
      listingsToView: listingsToView.filter(id => id !== listingId),
    })),
  ],
)

/** All, or only these. What is being removed is gone at once, and comes back where that is refused. */
export const selectShownInvoices =
  (only: Ids = []) =>
  ({ quickListings: { listingsToView }, listingMoves }: RootState) =>
    listingsToView.filter(id => (only.length === 0 || only.includes(id)) && !listingMoves[id]?.isLoading)
