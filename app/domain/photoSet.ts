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

export const initiaLImagesData: ImagesData = { selectedPhotos: [], photosToAdd: [] }

/** As a form shows the photos that a listing has. */
export const photosOf = (images: readonly ListingImage[] = []): ImagesData => ({
  selectedPhotos: images.flatMap(({ imageId }) => imageId ?? []),
  photosToAdd: [],
})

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

/** Where the primary photo stands once another has gone; if it went itself, the first takes its place. */
export const primaryWithout = (place: number, primary: number) =>
  place === primary ? 0 : place < primary ? primary - 1 : primary
