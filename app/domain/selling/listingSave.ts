import equal from 'fast-deep-equal'
import type { Data, Listing } from '../records/records.ts'
import { type ListingFormValues, type Seller, serializeListingValues } from './listingForm.ts'
import type { EditorMode } from './listingStart.ts'
import type { ListingWrite } from './listingWrite.ts'

/** The editor as it stands. */
export interface EditedListing {
  readonly mode: EditorMode
  /** With what it began, and what others have stored since. */
  readonly stored: ListingFormValues
  readonly values: ListingFormValues
  readonly seller: Seller
  /** What is edited or copied. */
  readonly listing?: Pick<Listing, 'currentStock' | 'publicData'>
}

/** Whoever wins an auction gets the one plant that it is about. */
const stockOf = ({ type, stock }: ListingFormValues) => (type === 'auction' ? 1 : stock)

const withGaps = (data: Data): Data =>
  Object.fromEntries(Object.entries(data).map(([key, value]) => [key, value ?? null]))

/** A draft may lack what its form begins with: that is still to be written. */
const onlyIn = ({ publicData = {} }: NonNullable<EditedListing['listing']>, data: Data): Data =>
  Object.fromEntries(Object.entries(data).filter(([key]) => publicData[key] !== undefined))

/** What a save sends: all that the form holds, and for a listing that there was before also what the form found. */
export function getListingSave({ mode, stored, values, seller, listing }: EditedListing): Omit<ListingWrite, 'formId'> {
  const fields = serializeListingValues(values, seller)
  const write = { values: { ...fields, publicData: withGaps(fields.publicData) }, imagesData: values.images }
  const newTotal = stockOf(values)
  if (!listing || mode === 'new' || mode === 'copy') return { ...write, stockUpdate: { oldTotal: null, newTotal } }
  const found = serializeListingValues(stored, seller)
  return {
    ...write,
    knownValues: mode === 'draft' ? { ...found, publicData: onlyIn(listing, found.publicData) } : found,
    knownPhotos: stored.images.selectedPhotos,
    stockUpdate: { oldTotal: listing.currentStock?.quantity ?? null, newTotal },
  }
}

/** Whether leaving would lose anything. */
export function isListingChanged({ stored, values, seller }: Pick<EditedListing, 'stored' | 'values' | 'seller'>) {
  const kept = (values: ListingFormValues) => [
    serializeListingValues(values, seller),
    [...values.images.selectedPhotos, ...values.images.photosToAdd.map(({ uri }) => uri)].sort(),
    stockOf(values),
  ]
  return values !== stored && !equal(kept(values), kept(stored))
}
