import equal from 'fast-deep-equal'
import type { Data } from '../records/records.ts'
import { type ListingFormValues, type Seller, serializeListingValues } from './listingForm.ts'
import type { EditorMode } from './listingStart.ts'
import { changesOf } from './listingValues.ts'

/** The editor as it stands. */
export interface EditedListing {
  readonly mode: EditorMode
  /** With what it began, and what others have stored since. */
  readonly stored: ListingFormValues
  readonly values: ListingFormValues
  readonly seller: Seller
  /** In stock by now, as far as the listing has a record of that. */
  readonly quantity?: number
}

const photoFieldsOf = ({ images, primaryImageIndex }: ListingFormValues) => ({ imagesData: images, primaryImageIndex })

/** Whoever wins an auction gets the one plant that it is about. */
const stockOf = ({ type, stock }: ListingFormValues) => (type === 'auction' ? 1 : stock)

function stockUpdateOf({ mode, values, quantity }: EditedListing) {
  const newTotal = stockOf(values)
  const isKept = mode === 'published' && (values.type === 'auction' || newTotal === (quantity ?? 0))
  return isKept ? undefined : { oldTotal: quantity ?? null, newTotal }
}

const withGaps = (data: Data): Data =>
  Object.fromEntries(Object.entries(data).map(([key, value]) => [key, value ?? null]))

/**
 * What a save sends. Of a published listing that is what its seller changed: bids, purchases and other devices may have
 * changed the rest meanwhile. A listing that nobody sees yet is sent whole, whatever an earlier try has stored of it.
 */
export function getListingSave(edited: EditedListing) {
  const { mode, stored, values, seller } = edited
  const fields = serializeListingValues(values, seller)
  const stockUpdate = stockUpdateOf(edited)
  if (mode !== 'published')
    return { values: { ...fields, publicData: withGaps(fields.publicData) }, ...photoFieldsOf(values), stockUpdate }
  const hasNewPhotos = !equal(photoFieldsOf(values), photoFieldsOf(stored))
  return {
    values: changesOf(serializeListingValues(stored, seller), fields) ?? {},
    ...(hasNewPhotos && { ...photoFieldsOf(values), knownPhotos: stored.images.selectedPhotos }),
    stockUpdate,
  }
}

/** Whether leaving would lose anything. */
export function isListingChanged({ stored, values, seller }: Pick<EditedListing, 'stored' | 'values' | 'seller'>) {
  const kept = (values: ListingFormValues) => [
    serializeListingValues(values, seller),
    photoFieldsOf(values),
    stockOf(values),
  ]
  return values !== stored && !equal(kept(values), kept(stored))
}
