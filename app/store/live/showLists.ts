import { liveListNames } from '../../domain/discovery/listingResources.ts'
import type { RootState } from '../root.ts'

/** How the latest reading of a named list of shows went; it is awaited only while there is nothing from before. */
export const selectShowsRead =
  (resourceName: string) =>
  ({ listingsScreen }: RootState) => {
    if (listingsScreen.errorByResource[resourceName]) return 'failed'
    return listingsScreen.listingsByResource[resourceName] ? 'done' : 'awaited'
  }

/** Why lists on the Live tab did not come: other objects after each try. */
export const selectShowsErrors = ({ listingsScreen: { errorByResource } }: RootState) =>
  liveListNames.flatMap(name => errorByResource[name] ?? [])
