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
