import { action } from '../actions.ts'
import { reducer } from '../reducer.ts'

export const getSpeciesByGenus = action('SPECIES_LISTING_REQUESTED', (genusSlug: string) => ({
  payload: { genusSlug },
}))
export const speciesLoaded = action('SPECIES_LISTING_SUCCESS', (species: readonly Species[]) => ({
  payload: { species },
}))
export const speciesFailed = action('SPECIES_LISTING_ERROR')

export interface Species {
  /** Its slug. */
  readonly id: string
  readonly item: string
}
/** What the editor offers of the genus that was chosen last. */
export interface EditListingState {
  readonly species: readonly Species[]
  readonly isLoadingSpecies: boolean
}

const initial: EditListingState = { species: [], isLoadingSpecies: false }

export const editListingScreen = reducer(initial, ({ on }) => [
  on(getSpeciesByGenus, () => ({ isLoadingSpecies: true, species: [] })),
  on(speciesLoaded, (_, { payload: { species } }) => ({ isLoadingSpecies: false, species })),
  on(speciesFailed, () => ({ isLoadingSpecies: false })),
])
