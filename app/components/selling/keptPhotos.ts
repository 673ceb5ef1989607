import { readJson, storage } from '../../device/storage'
import { isPlainObject } from '../../domain/merge.ts'
import type { ImagesData } from '../../domain/photoSet.ts'

const key = 'EditListingImages'

export interface KeptPhotos {
  readonly images: ImagesData
  readonly primaryImageIndex: number
}

/** Keeps the photos of the last listing that was saved here, for a copy of it: the marketplace gives none away twice. */
export const keepPhotos = (listingId: string, photos: KeptPhotos) =>
  storage.set(key, JSON.stringify({ ...photos, listingId }))

/** The photos that are still on this device, if that listing was the last one saved here. */
export async function readKeptPhotos(listingId: string): Promise<KeptPhotos | undefined> {
  const kept = await readJson(key)
  return isPlainObject(kept) && kept.listingId === listingId ? (kept as unknown as KeptPhotos) : undefined
}
