import { fetchOwnListings, fetchOwnLives } from '../../api/listings/listings.ts'
import { storableError } from '../../domain/errors.ts'
import { splitMyListings } from '../../domain/selling/myListings.ts'
import type { Ids } from '../../store/paging.ts'
import type { RootState } from '../../store/root.ts'
import {
  fetchMyListings,
  fetchMyLives,
  myListingsFailed,
  myListingsLoaded,
  myLivesFailed,
  myLivesLoaded,
} from '../../store/selling/myListings.ts'
import type { AppWatcher } from '../watcher.ts'

const hasPlants = (ids: Ids, { entities }: RootState) =>
  Object.values(splitMyListings(ids, entities.listings)).some(plants => plants.length > 0)

export const myListingsWatcher: AppWatcher = ({ latest }, { client, tokenStore }) => {
  latest(
    fetchMyListings,
    async (task, { payload: { isNewSearch } }) => {
      const { endCursor: next = 1 } = task.state().MyListingsScreen
      const listingsToView: string[] = []
      for (let page = isNewSearch ? 1 : next; ; page += 1) {
        const answer = await task.run(fetchOwnListings(client, page))
        if (!answer.ok) return task.put(myListingsFailed(storableError(answer)))
        const { listingsIds, hasNextPage, endCursor } = answer.transformed
        listingsToView.push(...listingsIds)
        // Whoever has leafed on keeps all that they see; a page without any plant is none to them.
        const isEnough = page >= next - 1 && hasPlants(listingsToView, task.state())
        if (isEnough || !hasNextPage)
          return task.put(myListingsLoaded({ listingsToView, hasNextPage, endCursor, isNewSearch }))
      }
    },
    error => myListingsFailed(storableError(error)),
  )

  latest(
    fetchMyLives,
    async task => {
      const answer = await task.run(fetchOwnLives(await task.wait(tokenStore.getToken())))
      task.put(answer.ok ? myLivesLoaded(answer.transformed.listingsIds) : myLivesFailed(storableError(answer)))
    },
    error => myLivesFailed(storableError(error)),
  )
}
