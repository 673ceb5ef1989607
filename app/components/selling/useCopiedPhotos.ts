import { useEffect, useState } from 'react'
import type { Listing } from '../../domain/records/records.ts'
import type { ListingStart } from '../../domain/selling/listingStart.ts'
import { readKeptPhotos } from './keptPhotos.ts'

/** The photos that a copy of this listing begins with; undefined until they are known. */
export function useCopiedPhotos(copied?: Pick<Listing, '_id' | 'privateData'>) {
  const [photos, setPhotos] = useState<ListingStart['photos']>()
  const { _id: id, privateData: { formId } = {} } = copied ?? {}
  useEffect(() => {
    if (id) void readKeptPhotos([id, formId]).then(setPhotos)
  }, [id, formId])
  return photos
}
