import { fetchResourcePage } from '../../api/listings/listings.ts'
import { now } from '../../device/clock'
import { getAllFetchData, queryParamsByResources } from '../../domain/discovery/listingResources.ts'
import { storableError } from '../../domain/errors.ts'
import { createOrder } from '../../domain/inOrder.ts'
import type { Data } from '../../domain/records/records.ts'
import type { ActionOf } from '../../store/actions.ts'
import * as listings from '../../store/discovery/foundListings.ts'
import type { Task } from '../../store/runner.ts'
import type { AppWatcher, Services } from '../watcher.ts'

type Request = ActionOf<typeof listings.fetchResourceListings>['payload']

/** A refresh of the live lists within this time waits for its end. */
const pace = 5000
const ask = createOrder()

async function load(task: Task, { client }: Services, request: Request) {
  const { resourceName, filter, sort, limit = 10, isNewSearch } = request
  const page = isNewSearch ? 1 : (task.state().listingsScreen.listingsByResourceMeta[resourceName]?.endCursor ?? 1)
  const named: Readonly<Record<string, Data>> = queryParamsByResources(now())
  const query = { ...named[resourceName], ...(sort && { sort }), ...filter }
  const isNews = ask(resourceName)
  const answer = await task.run(fetchResourcePage(client, query, page, limit))
  if (!isNews()) return
  if (!answer.ok) return task.put(listings.resourceListingsFailed(resourceName, storableError(answer)))

  const { listingsIds, hasNextPage, endCursor, totalItems } = answer.transformed
  const paging = { isNewSearch: page === 1, hasNextPage, endCursor, totalItems }
  task.put(listings.resourceListingsLoaded(resourceName, listingsIds, paging))
}

export const resourcesWatcher: AppWatcher = ({ lasting }, services) => {
  lasting.every(
    listings.fetchResourceListings,
    (task, { payload }) => load(task, services, payload),
    (error, { payload }) => listings.resourceListingsFailed(payload.resourceName, storableError(error)),
  )

  lasting.throttled(pace)(listings.fetchLiveTrendings, task => {
    const { query, sort } = getAllFetchData(now()).trendingLives
    task.put(listings.fetchResourceListings('trendingLives', query, sort, 10, true))
  })

  lasting.throttled(pace)(listings.fetchAllRessources, async (task, { payload: { isNewSearch } }) => {
    // Side by side: one after the other, the page would wait for four answers and be drawn four times.
    const lists = Object.entries(getAllFetchData(now()))
    const read = ([resourceName, { query: filter, sort }]: (typeof lists)[number]) =>
      load(task, services, { resourceName, filter, sort, limit: undefined, isNewSearch })
    await Promise.all(lists.map(read))
  })
}
