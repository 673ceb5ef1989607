import type { ListingNews } from '../listings/mergeListings.ts'
import type { ImagesData } from '../photoSet.ts'
import type { ListingData } from '../records/listingData.ts'
import type { ListingValues } from './listingValues.ts'

export interface StockUpdate {
  /** As the form knew it; null where the listing has no stock record yet. */
  readonly oldTotal: number | null
  readonly newTotal: number
}

/** One save of a form: all that it holds, and what it found. What its seller has changed is the difference. */
export interface ListingWrite {
  /**
   * Tells this form's listing from all others, by `privateData`, from its first write on: whoever tries again goes on
   * with the same listing and the photos that were already sent.
   */
  readonly formId: string
  readonly values: ListingValues
  /** What the form found in the listing; without it all is the seller's, as in a new listing, and so are the photos. */
  readonly knownValues?: ListingValues
  /** Without them the photos stay as they are. */
  readonly imagesData?: ImagesData
  /** Ids of those that the form found: what another device has added since then stays. */
  readonly knownPhotos?: readonly string[]
  /** Both numbers are the same where nobody has changed the stock. */
  readonly stockUpdate?: StockUpdate
}

/** What can be said of an auction's plant while people bid on it. */
const aboutPlant = [
  'genus',
  'species',
  'tradeName',
  'plantType',
  'hybrid',
  'variegation',
  'rooted',
  'importedRecently',
] as const

/**
 * What of it may still change: no published listing becomes one of another type, and an auction keeps its photos, price,
 * end, stock and shipping.
 */
export function withoutFrozen(write: ListingWrite, { state, publicData: present = {} }: ListingNews): ListingWrite {
  if (state === 'draft') return write
  const { formId, knownValues, values } = write
  const { type: _type, ...publicData } = values.publicData ?? {}
  if (present.type !== 'auction') return { ...write, values: { ...values, publicData } }
  const { title, description } = values
  const stated = aboutPlant.filter(key => key in publicData).map(key => [key, publicData[key]])
  return { formId, knownValues, values: { title, description, publicData: Object.fromEntries(stated) } }
}

const newListing = { isPrivate: false, isLiveListing: false, closedAuction: false, closedAuctionInt: 0 }
/** With what every listing says that was not published before, as far as this one does not say it yet. */
export const asNew = (publicData: ListingData = {}): ListingData =>
  Object.fromEntries(Object.entries(newListing).filter(([key]) => publicData[key] === undefined))
