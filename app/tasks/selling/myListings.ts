import { fetchOwnListings } from '../../api/listings/listings.ts'
import { storableError } from '../../domain/errors.ts'
import { splitMyListings } from '../../domain/selling/myListings.ts'
import type { Ids } from '../../store/paging.ts'
import type { RootState } from '../../store/root.ts'
import { fetchMyListings, myListingsFailed, myListingsLoaded } from '../../store/selling/myListings.ts'
import { failureOf } from '../failureOf.ts'
import { readPages } from '../readPages.ts'
import type { AppWatcher } from '../watcher.ts'

const hasPlants = (ids: Ids, { entities }: RootState) =>
  Object.values(splitMyListings(ids, entities.listings)).some(plants => plants.length > 0)

export const myListingsWatcher: AppWatcher = ({ latest }, { client }) =>
  latest(
    fetchMyListings,
    async (task, { payload }) => {
      const read = await readPages(
        task,
        payload,
        task.state().MyListingsScreen,
        page => fetchOwnListings(client, page),
        // A page without any plant is none to its reader.
        ids => hasPlants(ids, task.state()),
      )
      task.put(
        read.ok
          ? myListingsLoaded({ ...read.paging, listingsToView: read.ids })
          : myListingsFailed(failureOf(task, read)),
      )
    },
    error => myListingsFailed(storableError(error)),
  )
