import { fetchOwnListings } from '../api/listings.ts'
import { storableError } from '../domain/errors.ts'
import { fetchMyListings, myListingsFailed, myListingsLoaded } from '../store/myListings.ts'
import type { AppWatcher } from './watcher.ts'

export const myListingsWatcher: AppWatcher = ({ latest }, { client }) => {
  latest(
    fetchMyListings,
    async (task, { payload: { isNewSearch, filters } }) => {
      const page = isNewSearch ? 1 : (task.state().MyListingsScreen.endCursor ?? 1)
      const answer = await task.run(fetchOwnListings(client, page))
      if (!answer.ok) return task.put(myListingsFailed(storableError(answer)))
      const { listingsIds: listingsToView, hasNextPage, endCursor } = answer.transformed
      task.put(myListingsLoaded({ listingsToView, hasNextPage, endCursor, isNewSearch, filters }))
    },
    error => myListingsFailed(storableError(error)),
  )
}
