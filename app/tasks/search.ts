import { fetchSearchPage } from '../api/listings.ts'
import { now } from '../device/clock'
import { readJson, storage } from '../device/storage'
import { storableError } from '../domain/errors.ts'
import type { Data } from '../domain/records.ts'
import { getSearchLabel, getSearchQuery } from '../domain/searchQuery.ts'
import * as listings from '../store/listings.ts'
import type { Task } from '../store/runner.ts'
import { fetchSellers, sellersSkipped } from '../store/sellers.ts'
import { storageKeys } from './storageKeys.ts'
import type { AppWatcher, Services } from './watcher.ts'

const mostRemembered = 11

/** Run again, a search moves to the front. */
function withSearch(history: readonly Data[], search: Data = {}): Data[] {
  const latest = { ...search, date: new Date(now()).toISOString() }
  const others = history.slice(0, mostRemembered - 1)
  return [latest, ...others.filter(other => getSearchLabel(other) !== getSearchLabel(latest))]
}

async function search(task: Task, { client }: Services, payload: listings.Search) {
  const { listingsScreen } = task.state()
  const { filters = listingsScreen.filters ?? {}, secondaryFilters, sort, isNewSearch = false } = payload
  task.put(fetchSellers({ keyword: filters.keywords as string | undefined, isNewSearch }))

  const page = isNewSearch ? 1 : (listingsScreen.endCursor ?? 1)
  const query = getSearchQuery(filters, secondaryFilters, sort)
  const answer = await task.run(fetchSearchPage(client, query, page))
  // Somebody logged out, or the list shows invoices by now.
  if (task.state().listingsScreen.request !== payload) return

  let searchesHistory: Data[] | undefined
  if (isNewSearch) {
    searchesHistory = withSearch(task.state().listingsScreen.searchesHistory ?? [], payload.searchToSaveInHistory?.data)
    const stored = JSON.stringify(searchesHistory)
    task.spawn(() => storage.set(storageKeys.listingsSearchHistory, stored))
  }
  if (!answer.ok) return task.put(listings.listingsFailed(storableError(answer)))

  const { listingsIds: listingsToView, users, totalItems, hasNextPage, endCursor } = answer.transformed
  const found = { listingsToView, usersToView: Object.keys(users), totalItems, hasNextPage, endCursor }
  task.put(listings.listingsLoaded({ ...found, filters, isNewSearch, searchesHistory }))
}

export const searchWatcher: AppWatcher = ({ latest, lasting }, services) => {
  lasting.latest(
    listings.fetchListings,
    (task, { payload }) => search(task, services, payload),
    error => listings.listingsFailed(storableError(error)),
  )

  // Sellers are found among the suggestions; there is no list of them to ask for.
  lasting.every(fetchSellers, task => task.put(sellersSkipped()))

  latest(listings.restoreSearchesHistory, async task => {
    const stored = await task.wait(readJson(storageKeys.listingsSearchHistory))
    task.put(listings.searchesHistoryRestored(Array.isArray(stored) ? stored : null))
  })
}
