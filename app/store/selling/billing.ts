import type { ImagesData } from '../../domain/photoSet.ts'
import type { PendingInvoice } from '../../domain/selling/invoiceLines.ts'
import type { ListingValues } from '../../domain/selling/listingValues.ts'
import type { ShippingValues } from '../../domain/selling/shipFrom.ts'
import { action, type ActionOf } from '../actions.ts'
import type { Ids } from '../paging.ts'
import { reducer, type StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'
import { dropInvoiceLines } from './invoiceLines.ts'

/** Begins a batch, or goes on with one whose lines its seller has changed. */
export const beginQuickListings = action('BEGIN_QUICK_LISTINGS')
/** Its invoices are shown. */
export const resetQuickListings = action('RESET_QUICK_LISTINGS')

/** What the step to shipping holds. */
export interface InvoiceShipping extends ShippingValues {
  /** By the id of the invoice. */
  readonly images: Readonly<Record<string, ImagesData>>
  readonly termsOfService: boolean
}
/** Stands there again for whoever changes a line in between, or bills somebody else later. */
export const shippingTyped = action('INVOICE_SHIPPING_TYPED', (typed: InvoiceShipping) => ({ typed }))

interface InvoiceWrite {
  readonly invoice: PendingInvoice
  /** What the shipping step adds to what the invoice's lines say. */
  readonly values: ListingValues
  readonly imagesData?: ImagesData
}

export const billingForm: FormRoute = ['QuickPayShippingStep']
/**
 * Bills one buyer. Sent again, it bills nobody twice. What became of it stands in `submissions`, and a published invoice's
 * lines leave the device.
 */
export const publishQuickListing = action('PUBLISH_QUICK_LISTING_REQUESTED', (payload: InvoiceWrite) => ({
  payload,
  form: billingForm,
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

/** The batch that is being billed: whoever of its buyers has lines left is not billed yet. */
export interface QuickListingState {
  /** Its invoices, also those that were only found again, until its seller sees them. */
  readonly publishedListingIds: Ids
  /** The names of their buyers. */
  readonly billed: readonly string[]
  /** Why, by the id of an invoice, its last try came to nothing. */
  readonly failures: Readonly<Record<string, StoredError | undefined>>
  readonly typed?: Partial<InvoiceShipping>
}

const initial: QuickListingState = { publishedListingIds: [], billed: [], failures: {} }
const failure = ({ payload: { invoice } }: Request, error?: StoredError) => ({ [invoice.id]: error })

export const editQuickListingScreen = reducer(initial, ({ on }) => [
  on(beginQuickListings, () => ({ failures: {} })),
  // The next batch ships from wherever the last plant did by then, but most likely in the same box.
  on(resetQuickListings, ({ typed: { shippingPackage, ownShipping, ownPlatformShipping } = {} }) => ({
    ...initial,
    typed: shippingPackage && { shippingPackage, ownShipping, ownPlatformShipping },
  })),
  on(shippingTyped, (_, { typed }) => ({ typed })),
  on(publishQuickListing, ({ failures }, request) => ({ failures: { ...failures, ...failure(request) } })),
  on(quickListingPublishFailed, ({ failures }, { request, error }) => ({
    failures: { ...failures, ...failure(request, error) },
  })),
  on(dropInvoiceLines, (state, { invoiceIds, billed }) => ({
    publishedListingIds: [...new Set([...state.publishedListingIds, ...invoiceIds])],
    billed: [...new Set([...state.billed, ...billed])],
  })),
])
