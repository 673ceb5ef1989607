import { fetchResourcePage } from '../../api/listings/listings.ts'
import { storableError } from '../../domain/errors.ts'
import { fetchShows, noShows, showsFailed, showsLoaded } from '../../store/live/allShows.ts'
import { readPages } from '../readPages.ts'
import type { AppWatcher } from '../watcher.ts'

/** Those on air first, then the next ones: these have had no heartbeat yet. */
const sort = 'pub_liveAt,-pub_liveDateTimestamp'
const perPage = 50

export const allShowsWatcher: AppWatcher = ({ lasting }, { client }) =>
  lasting.latest(
    fetchShows,
    async (task, { listId, filters, payload }) => {
      const { endCursor: next = 1 } = task.state().allShows[listId] ?? noShows
      // With a further page those before it are read again: a show that has gone on air meanwhile has left its place.
      const endCursor = payload.isNewSearch ? next : next + 1
      const read = await readPages(task, { isNewSearch: true }, { endCursor }, page =>
        fetchResourcePage(client, { ...filters, sort }, page, perPage),
      )
      task.put(
        read.ok
          ? showsLoaded(listId, { ...read.paging, livesToView: read.ids })
          : showsFailed(listId, storableError(read)),
      )
    },
    (error, { listId }) => showsFailed(listId, storableError(error)),
    ({ listId }) => listId,
  )
