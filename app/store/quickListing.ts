import type { PendingInvoice } from '../domain/invoiceLines.ts'
import type { ImagesData } from '../domain/photoSet.ts'
import { action, type ActionOf } from './actions.ts'
import type { ListingValues } from '../domain/listingValues.ts'
import type { Ids } from './paging.ts'
import { reducer, type StoredError } from './reducer.ts'
import type { RootState } from './root.ts'
import type { Form } from './saves.ts'

/** Begins a batch. */
export const resetQuickListings = action('RESET_QUICK_LISTINGS', (listings: readonly PendingInvoice[]) => ({
  listings,
}))

export interface InvoiceWrite {
  readonly invoice: PendingInvoice
  /** What the shipping step adds to what the invoice's lines say. */
  readonly values: ListingValues
  readonly imagesData?: ImagesData
}

/**
 * Bills one buyer. Sent again, it bills nobody twice. What became of it stands in `saves`, and a published invoice's
 * lines leave the device.
 */
export const publishQuickListing = action('PUBLISH_QUICK_LISTING_REQUESTED', (payload: InvoiceWrite, form: Form) => ({
  payload,
  form,
}))
type Request = ActionOf<typeof publishQuickListing>
export const quickListingPublished = action('PUBLISH_QUICK_LISTING_SUCCESS', (request: Request, listingId: string) => ({
  request,
  listingId,
}))
export const quickListingPublishFailed = action(
  'PUBLISH_QUICK_LISTING_ERROR',
  (error: StoredError, request: Request) => ({ error, request }),
)

/** The batch that is being billed. */
export interface QuickListingState {
  /** One a buyer; those that were published stay among them until the next batch. */
  readonly listings: readonly PendingInvoice[]
  /** What the marketplace calls them. */
  readonly publishedListingIds: Ids
}

export const editQuickListingScreen = reducer<QuickListingState>(
  { listings: [], publishedListingIds: [] },
  ({ on }) => [
    on(resetQuickListings, (_, { listings }) => ({ listings, publishedListingIds: [] })),
    on(quickListingPublished, ({ publishedListingIds }, { listingId }) => ({
      publishedListingIds: [...new Set([...publishedListingIds, listingId])],
    })),
  ],
)

export const selectPendingInvoice =
  (id: string) =>
  ({ editQuickListingScreen }: RootState) =>
    editQuickListingScreen.listings.find(invoice => invoice.id === id)
