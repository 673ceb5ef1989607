import type { ListingImage } from './records/records.ts'

/** A photo that was just picked: a file on this device. */
export interface NewPhoto {
  readonly uri: string
  readonly fileName: string
  readonly contentType: string
}

/** The photos of a form: those that the listing has and keeps, then new ones. */
export interface ImagesData {
  /** Ids of the photos that stay, in order. */
  readonly selectedPhotos: readonly string[]
  /** In the order in which they were added. */
  readonly photosToAdd: readonly NewPhoto[]
}

/** Of one listing. */
export const mostPhotos = 9

export const initiaLImagesData: ImagesData = { selectedPhotos: [], photosToAdd: [] }

export const idsOf = (images: readonly ListingImage[] = []) => images.flatMap(({ imageId }) => imageId ?? [])

/** As a form shows the photos that a listing has. Those that it has sent itself, by their ids, stay files to it. */
export function photosOf(
  images: readonly ListingImage[] = [],
  sent: Readonly<Record<string, NewPhoto>> = {},
): ImagesData {
  const ids = idsOf(images)
  return { selectedPhotos: ids.filter(id => !sent[id]), photosToAdd: ids.flatMap(id => sent[id] ?? []) }
}

export const countPhotos = ({ selectedPhotos, photosToAdd }: ImagesData) => selectedPhotos.length + photosToAdd.length

/** Where each photo is found, in order; nowhere, if the listing has lost it meanwhile. */
export const shownPhotos = ({ selectedPhotos, photosToAdd }: ImagesData, images: readonly ListingImage[] = []) => [
  ...selectedPhotos.map(id => ({ id, uri: images.find(({ imageId }) => imageId === id)?.url })),
  ...photosToAdd.map(({ uri }) => ({ id: uri, uri })),
]

/** With the first of the picked photos that fit. */
export function withPhotos({ selectedPhotos, photosToAdd }: ImagesData, picked: readonly NewPhoto[], most: number) {
  const each = new Map([...photosToAdd, ...picked].map(photo => [photo.uri, photo]))
  const room = Math.max(photosToAdd.length, most - selectedPhotos.length)
  return { selectedPhotos, photosToAdd: [...each.values()].slice(0, room) }
}

export const withoutPhoto = ({ selectedPhotos, photosToAdd }: ImagesData, place: number): ImagesData => ({
  selectedPhotos: selectedPhotos.toSpliced(place, place < selectedPhotos.length ? 1 : 0),
  photosToAdd: photosToAdd.filter((_, index) => index !== place - selectedPhotos.length),
})

/** The photo that is saved first: the chosen one, else the first. A new one is known by its address on this device. */
export function primaryOf({ selectedPhotos, photosToAdd }: ImagesData, chosen?: string) {
  const photos = [...selectedPhotos, ...photosToAdd.map(({ uri }) => uri)]
  return chosen !== undefined && photos.includes(chosen) ? chosen : photos[0]
}
