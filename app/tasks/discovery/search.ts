import { fetchSearchPage } from '../../api/listings/listings.ts'
import { now } from '../../device/clock'
import { readJson, storage } from '../../device/storage/storage'
import { inThisWeek } from '../../domain/discovery/listingResources.ts'
import { getSearchLabel, getSearchQuery } from '../../domain/discovery/searchQuery.ts'
import { storableError } from '../../domain/errors.ts'
import type { Data } from '../../domain/records/records.ts'
import type { ActionOf } from '../../store/actions.ts'
import {
  fetchListings,
  listingsFailed,
  listingsLoaded,
  restoreSearchesHistory,
  searchesHistoryChanged,
} from '../../store/discovery/search.ts'
import { fetchSellers, sellersSkipped } from '../../store/discovery/sellers.ts'
import type { Task } from '../../store/runner.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const mostRemembered = 11

/** Run again, a search moves to the front. */
function withSearch(history: readonly Data[], search: Data): Data[] {
  const latest = { ...search, date: new Date(now()).toISOString() }
  const others = history.slice(0, mostRemembered - 1)
  return [latest, ...others.filter(other => getSearchLabel(other) !== getSearchLabel(latest))]
}

/** By its name it is found again; one that came by a link, or was only narrowed down, has none. */
function remember(task: Task, search: Data = {}) {
  if (!getSearchLabel(search)) return
  const history = withSearch(task.state().listingsScreen.searchesHistory ?? [], search)
  task.put(searchesHistoryChanged(history))
  task.spawn(() => storage.set(storageKeys.listingsSearchHistory, JSON.stringify(history)))
}

async function search(task: Task, { client }: Services, { searchId, payload }: ActionOf<typeof fetchListings>) {
  const results = () => task.state().listingsScreen.searches[searchId]
  const { filters = results()?.filters ?? {}, secondaryFilters, sort, isNewSearch = false } = payload
  remember(task, payload.searchToSaveInHistory?.data)
  task.put(fetchSellers({ keyword: filters.keywords as string | undefined, isNewSearch }))

  const page = isNewSearch ? 1 : (results()?.endCursor ?? 1)
  const query = getSearchQuery(inThisWeek(filters, now()), secondaryFilters, sort)
  const answer = await task.run(fetchSearchPage(client, query, page))
  // The screen looks for something else by now, or was closed; or somebody logged out.
  if (results()?.request !== payload) return
  if (!answer.ok) return task.put(listingsFailed(searchId, storableError(answer)))

  const { listingsIds: listingsToView, users, totalItems, hasNextPage, endCursor } = answer.transformed
  const found = { listingsToView, usersToView: Object.keys(users), totalItems, hasNextPage, endCursor }
  task.put(listingsLoaded(searchId, { ...found, filters, isNewSearch }))
}

export const searchWatcher: AppWatcher = ({ latest, lasting }, services) => {
  lasting.every(
    fetchListings,
    (task, request) => search(task, services, request),
    (error, { searchId }) => listingsFailed(searchId, storableError(error)),
  )

  // Sellers are found among the suggestions; there is no list of them to ask for.
  lasting.every(fetchSellers, task => task.put(sellersSkipped()))

  latest(restoreSearchesHistory, async task => {
    const stored = await task.wait(readJson(storageKeys.listingsSearchHistory))
    // Earlier versions kept nameless ones as well.
    task.put(searchesHistoryChanged(Array.isArray(stored) ? stored.filter(getSearchLabel) : null))
  })
}
