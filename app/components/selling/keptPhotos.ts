import { isThere } from '../../device/media/filePart'
import { readJson, storage } from '../../device/storage/storage'
import { type ImagesData, initiaLImagesData, type NewPhoto } from '../../domain/photoSet.ts'
import { isPlainObject } from '../../domain/records/merge.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'

const key = 'EditListingImages'

type Photos = Pick<ListingFormValues, 'images' | 'primaryPhoto'>
interface Kept {
  /** The id of the listing, or of the form that makes it. */
  readonly of: string
  readonly photos: readonly NewPhoto[]
  /** The address of the primary photo. */
  readonly primary?: string
}

/**
 * Keeps the new photos of the listing that was sent last, for copies of it: the marketplace lets no other listing have
 * those that it took. An edit of something else leaves them as they are.
 */
export async function keepPhotos(of: string, { images, primaryPhoto: primary }: Photos, stored: ImagesData) {
  const { photosToAdd: photos } = images
  if (photos.length === 0 && images === stored) return
  await storage.set(key, JSON.stringify({ of, photos, primary } satisfies Kept)).catch(() => {})
}

/** The photos for a copy of the listing with one of these ids, its own or its form's: those that are still on this device. */
export async function readKeptPhotos(ids: readonly unknown[]): Promise<Photos> {
  const kept = await readJson(key)
  const { photos, primary } =
    isPlainObject(kept) && ids.includes(kept.of) ? (kept as unknown as Kept) : { photos: [], primary: undefined }
  const there = await Promise.all(photos.map(({ uri }) => isThere(uri)))
  const photosToAdd = photos.filter((_, place) => there[place])
  return { images: { ...initiaLImagesData, photosToAdd }, primaryPhoto: primary }
}
