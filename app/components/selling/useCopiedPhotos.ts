import { useEffect, useState } from 'react'
import type { ListingStart } from '../../domain/selling/listingStart.ts'
import { readKeptPhotos } from './keptPhotos.ts'

/** The photos that a copy begins with; undefined until they are known. */
export function useCopiedPhotos(listingId: string | undefined) {
  const [photos, setPhotos] = useState<ListingStart['photos']>()
  useEffect(() => {
    if (listingId) void readKeptPhotos(listingId).then(setPhotos)
  }, [listingId])
  return photos
}
