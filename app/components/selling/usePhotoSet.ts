import { useLayoutEffect, useRef } from 'react'
import {
  countPhotos,
  type ImagesData,
  initiaLImagesData,
  primaryWithout,
  shownPhotos,
  withoutPhoto,
  withPhotos,
} from '../../domain/photoSet.ts'
import type { ListingImage } from '../../domain/records.ts'
import { askForPhotos } from '../photoSources.ts'

export interface PhotoSetProps {
  name: string
  /** Held by the form. */
  value?: ImagesData
  onChangeValue: (name: string, value: ImagesData) => void
  /** Those of the listing's record: they tell where the photos are that stay. */
  images?: readonly ListingImage[]
  /** The place of the photo that is saved first. */
  primaryImageIndex?: number
  setPrimaryImageIndex?: (index: number) => void
}

/** What every field for photos does with them. */
export function usePhotoSet(props: PhotoSetProps, most: number) {
  const { value = initiaLImagesData, images, primaryImageIndex = 0 } = props
  const photos = shownPhotos(value, images)
  const primary = photos[primaryImageIndex] ? primaryImageIndex : 0
  // A camera may take minutes: its photo joins those that are there by then.
  const latest = useRef({ ...props, value, primary })
  useLayoutEffect(() => {
    latest.current = { ...props, value, primary }
  })

  const replaces = most === 1
  const free = replaces ? 1 : most - countPhotos(value)
  return {
    photos,
    primary,
    add: () =>
      askForPhotos(
        picked => {
          const { name, value, onChangeValue } = latest.current
          onChangeValue(name, withPhotos(replaces ? initiaLImagesData : value, picked, most))
        },
        { most: free, canBeMore: true },
      ),
    remove: (place: number) => {
      const { name, value, primary, onChangeValue, setPrimaryImageIndex } = latest.current
      onChangeValue(name, withoutPhoto(value, place))
      if (place <= primary) setPrimaryImageIndex?.(primaryWithout(place, primary))
    },
  }
}
