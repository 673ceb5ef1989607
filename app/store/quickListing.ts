import { type PendingInvoice, withoutLines } from '../domain/invoiceLines.ts'
import type { ImagesData } from '../domain/photoSet.ts'
import { action, type ActionOf } from './actions.ts'
import type { ListingValues } from '../domain/listingValues.ts'
import { reducer, type StoredError } from './reducer.ts'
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
  /** One a buyer who has yet to be billed. */
  readonly listings: readonly PendingInvoice[]
  readonly published: readonly PublishedInvoice[]
  /** Why, by the id of an invoice, its last try came to nothing. */
  readonly failures: Readonly<Record<string, StoredError | undefined>>
}
interface PublishedInvoice extends Pick<PendingInvoice, 'groupId'> {
  readonly listingId: string
}

const initial: QuickListingState = { listings: [], published: [], failures: {} }
const failure = ({ payload: { invoice } }: Request, error?: StoredError) => ({ [invoice.id]: error })

export const editQuickListingScreen = reducer(initial, ({ on }) => [
  on(resetQuickListings, (_, { listings }) => ({ ...initial, listings })),
  on(publishQuickListing, ({ failures }, request) => ({ failures: { ...failures, ...failure(request) } })),
  on(quickListingPublishFailed, ({ failures }, { request, error }) => ({
    failures: { ...failures, ...failure(request, error) },
  })),
  // Whoever begins anew while an invoice is on its way bills no line of it once more.
  on(quickListingPublished, ({ listings, published }, { request, listingId }) => {
    const { groupId, lines } = request.payload.invoice
    return {
      listings: withoutLines(listings, lines),
      published: [...published.filter(one => one.listingId !== listingId), { groupId, listingId }],
    }
  }),
])
