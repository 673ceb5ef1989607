import type { Data } from '../domain/records.ts'
import { reducer } from './reducer.ts'

/** The photos of a listing in the editor: those it has, and what saving will change. */
export interface ImagesData {
  readonly photosToDelete: readonly { readonly imageId: string; readonly url?: string }[]
  readonly photosToAdd: readonly Data[]
  /** Ids of the photos that stay, in order. */
  readonly selectedPhotos: readonly string[]
}
export interface Species {
  readonly id: string
  readonly item: string
}
export interface EditListingState {
  readonly isDraft: boolean
  readonly listingValues: Data
  readonly imagesData: ImagesData
  readonly rootsImagesData: ImagesData
  readonly species: readonly Species[]
  readonly isLoadingSpecies: boolean
}

export const noImages: ImagesData = { photosToDelete: [], photosToAdd: [], selectedPhotos: [] }
const initial: EditListingState = {
  isDraft: false,
  listingValues: {},
  imagesData: noImages,
  rootsImagesData: noImages,
  species: [],
  isLoadingSpecies: false,
}

export const editListingScreen = reducer(initial, () => [])
