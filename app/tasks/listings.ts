import { readJson } from '../device/storage'
import { restoreSearchesHistory, searchesHistoryRestored } from '../store/listings.ts'
import { storageKeys } from './storageKeys.ts'
import type { AppWatcher } from './watcher.ts'

export const listingsWatcher: AppWatcher = ({ latest }) => {
  latest(restoreSearchesHistory, async task => {
    const stored = await task.wait(readJson(storageKeys.listingsSearchHistory))
    task.put(searchesHistoryRestored(Array.isArray(stored) ? stored : null))
  })
}
