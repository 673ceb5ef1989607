import type { Data } from '../domain/records.ts'
import { action } from './actions.ts'
import { listingCreated, listingUpdated } from './listing.ts'
import { reducer } from './reducer.ts'

export const updateEditListingForm = action('UPDATE_EDIT_LISTING_FORM', (payload: Partial<EditListingState>) => ({
  payload,
}))
export const addToListingValues = action(
  'ADD_TO_EDIT_LISTING_VALUES',
  (payload: Data & { imagesData?: Partial<ImagesData>; rootsImagesData?: Partial<ImagesData> }) => ({ payload }),
)
export const getSpeciesByGenus = action('SPECIES_LISTING_REQUESTED', (genusSlug: string) => ({
  payload: { genusSlug },
}))
export const speciesLoaded = action('SPECIES_LISTING_SUCCESS', (species: readonly Species[]) => ({
  payload: { species },
}))
export const speciesFailed = action('SPECIES_LISTING_ERROR')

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

export const editListingScreen = reducer(initial, ({ on, reset }) => [
  on(updateEditListingForm, (_, { payload }) => payload),
  // The species on offer are no value of the form.
  on(addToListingValues, (now, { payload: { imagesData, rootsImagesData, species: _species, ...values } }) => ({
    listingValues: { ...now.listingValues, ...values },
    imagesData: { ...now.imagesData, ...imagesData },
    rootsImagesData: { ...now.rootsImagesData, ...rootsImagesData },
  })),
  reset([listingCreated, listingUpdated], () => initial),
  on(getSpeciesByGenus, () => ({ isLoadingSpecies: true, species: [] })),
  on(speciesLoaded, (_, { payload: { species } }) => ({ isLoadingSpecies: false, species })),
  on(speciesFailed, () => ({ isLoadingSpecies: false })),
])
