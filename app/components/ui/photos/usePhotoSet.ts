import {
  countPhotos,
  type ImagesData,
  initiaLImagesData,
  type NewPhoto,
  primaryOf,
  shownPhotos,
  withoutPhoto,
  withPhotos,
} from '../../../domain/photoSet.ts'
import type { ListingImage } from '../../../domain/records/records.ts'
import { useSteady } from '../hooks/useSteady.ts'
import { askForPhotos } from './photoSources.ts'

export interface PhotoSetProps {
  name: string
  /** Held by the form. */
  value?: ImagesData
  onChangeValue: (name: string, value: ImagesData) => void
  /** Those of the listing's record: they tell where the photos are that stay. */
  images?: readonly ListingImage[]
  /** The photo that is saved first: its id, or its address on this device. */
  primaryPhoto?: string
  setPrimaryPhoto?: (photo: string) => void
  /** As `askForPhotos` takes it. */
  asker?: string
}

/** What every field for photos does with them. */
export function usePhotoSet(props: PhotoSetProps, most: number) {
  const { name, value = initiaLImagesData, images, primaryPhoto, onChangeValue, asker } = props
  const replaces = most === 1
  // A camera may take minutes: its photo joins those that are there by then.
  const take = useSteady((picked: readonly NewPhoto[]) =>
    onChangeValue(name, withPhotos(replaces ? initiaLImagesData : value, picked, most)),
  )

  return {
    photos: shownPhotos(value, images),
    primary: primaryOf(value, primaryPhoto),
    add: () => askForPhotos(take, { most: replaces ? 1 : most - countPhotos(value), canBeMore: true, asker }),
    remove: (place: number) => onChangeValue(name, withoutPhoto(value, place)),
  }
}
