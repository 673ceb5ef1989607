import { openListingIds } from '../../navigation/service.ts'
import { clearUnusedListings } from '../../store/discovery/foundListings.ts'
import { updateRecords } from '../../store/entities.ts'
import { selectListedIds } from '../../store/listings/listedIds.ts'
import type { AppWatcher } from '../watcher.ts'

/** Searches leave many listings behind. Whatever a list or an open page still shows stays. */
export const clearListingsWatcher: AppWatcher = ({ lasting }) => {
  lasting.latest(clearUnusedListings, task => {
    const kept = new Set([...selectListedIds(task.state()), ...openListingIds()])
    task.put(
      updateRecords({
        listings: listings => {
          const entries = Object.entries(listings)
          const used = entries.filter(([id]) => kept.has(id))
          return used.length === entries.length ? listings : Object.fromEntries(used)
        },
      }),
    )
  })
}
