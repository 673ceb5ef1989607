import { mergeRecords, type Table } from '../records/entities.ts'
import { shallowMerge } from '../records/merge.ts'
import type { Listing } from '../records/records.ts'

/** What one answer tells of a listing: a field that it did not carry is absent. */
export type ListingNews = Pick<Listing, '_id' | 'id'> & Partial<Listing>

/** Lists show the first photo; where the whole gallery is known, it stays. */
const sparingGallery = (now: Listing, next: ListingNews): ListingNews => {
  if (!next.isGalleryPartial || !now.images || now.isGalleryPartial) return next
  const { images: _images, isGalleryPartial: _isGalleryPartial, ...others } = next
  return others
}

export const mergeListings = (now: Table<Listing>, next: Table<ListingNews>) =>
  mergeRecords<Listing, ListingNews>(now, next, (listing, news) =>
    listing ? shallowMerge<Listing>(listing, sparingGallery(listing, news)) : { publicData: {}, metadata: {}, ...news },
  )
