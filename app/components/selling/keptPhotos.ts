import { isThere } from '../../device/media/filePart'
import { readJson, storage } from '../../device/storage/storage'
import { initiaLImagesData, type NewPhoto } from '../../domain/photoSet.ts'
import { isPlainObject } from '../../domain/records/merge.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'

const key = 'EditListingImages'

type Photos = Pick<ListingFormValues, 'images' | 'primaryPhoto'>
interface Kept {
  readonly listingId: string
  readonly photos: readonly NewPhoto[]
  /** The address of the primary photo. */
  readonly primary?: string
}

/**
 * Keeps the new photos of the listing that was saved last, for copies of it: the marketplace lets no other listing have
 * those that it took.
 */
export const keepPhotos = (listingId: string, { images: { photosToAdd: photos }, primaryPhoto: primary }: Photos) =>
  storage.set(key, JSON.stringify({ listingId, photos, primary } satisfies Kept))

/** The photos for a copy of that listing: those that are still on this device. */
export async function readKeptPhotos(listingId: string): Promise<Photos> {
  const kept = await readJson(key)
  const { photos, primary } =
    isPlainObject(kept) && kept.listingId === listingId ? (kept as unknown as Kept) : { photos: [], primary: undefined }
  const there = await Promise.all(photos.map(({ uri }) => isThere(uri)))
  const photosToAdd = photos.filter((_, place) => there[place])
  return { images: { ...initiaLImagesData, photosToAdd }, primaryPhoto: primary }
}
