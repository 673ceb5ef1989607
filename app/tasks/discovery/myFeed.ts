import { fetchFeedPage, findNewest } from '../../api/discovery/myFeed.ts'
import { getListingsByIds } from '../../api/listings/listings.ts'
import { now } from '../../device/clock'
import { isNewSince } from '../../domain/discovery/feedGrid.ts'
import { storableError } from '../../domain/errors.ts'
import { selectChosenGenera } from '../../store/discovery/genera.ts'
import * as feed from '../../store/discovery/myFeed.ts'
import { selectIsOnSale } from '../../store/listings/listingSelectors.ts'
import type { Ids } from '../../store/paging.ts'
import type { RootState } from '../../store/root.ts'
import type { Task } from '../../store/runner.ts'
import { currentUserFailed, getCurrentUser, userDataFetched } from '../../store/users/currentUser.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const mostGenera = 100

/** What the person follows, then what they keep looking at. */
const wantedGenera = (state: RootState) => {
  const interests = selectMyUser(state).privateData?.genusesInterests ?? []
  return [...new Set([...selectChosenGenera(state), ...interests])].slice(0, mostGenera)
}

/** What came out since the last visit. The search service knows them first, the marketplace all that a card shows. */
async function fetchNewest(task: Task, { client }: Services, genera: Ids, since: string): Promise<Ids> {
  const found = await task.run(findNewest(genera, since))
  if (!found.ok || found.transformed.length === 0) return []
  const read = await task.run(getListingsByIds(client, found.transformed))
  if (!read.ok) return []
  const { listings } = read.transformed
  return found.transformed.filter(id => id in listings && selectIsOnSale(id)(task.state()))
}

async function loadPage(task: Task, services: Services, isNewSearch: boolean) {
  const { App, MyFeedScreen: before } = task.state()
  const lastVisit = before.newestSince ?? App.lastVisitedAt
  // Whoever is here for the first time gets to see what comes out from now on.
  const newestSince = lastVisit ?? new Date(now()).toISOString()
  const wanted = wantedGenera(task.state())
  const ofGenera = wanted.length > 0 ? { pub_genus: wanted.join() } : {}
  const { filters = {}, endCursor: page = 1 } = isNewSearch ? { filters: ofGenera } : before
  const [newest, found] = await task.wait(
    Promise.all([
      isNewSearch && lastVisit ? fetchNewest(task, services, wanted, lastVisit) : [],
      task.run(fetchFeedPage(services.client, filters, page)),
    ]),
  )
  if (!found.ok) return task.put(feed.myFeedFailed(failureOf(task, found)))

  const { listingsIds, hasNextPage, endCursor } = found.transformed
  const listingsToView = [...newest, ...listingsIds]
  const state = task.state()
  const newListings = listingsToView.filter(id => isNewSince(state.App.lastVisitedAt, state.entities.listings[id]))
  // After the last of the person's genera come all others.
  const isTurn = !hasNextPage && 'pub_genus' in filters
  const next = isTurn ? { filters: {}, hasNextPage: true, endCursor: 1 } : { filters, hasNextPage, endCursor }
  task.put(feed.myFeedLoaded({ listingsToView, newListings, isNewSearch, newestSince, ...next }))

  // Where a page brings nothing that is not there already, nobody sees that there are more.
  const shown = task.state().MyFeedScreen.listingsToView
  const isNews = isNewSearch ? shown.length > 0 : shown !== before.listingsToView
  if (next.hasNextPage && !isNews) task.put(feed.fetchMyFeed())
}

export const myFeedWatcher: AppWatcher = ({ latest }, services) => {
  latest(
    feed.fetchMyFeed,
    async (task, { payload: { isNewSearch = false, isRefreshing } }) => {
      if (isRefreshing) {
        const isRead = task.take(userDataFetched, currentUserFailed)
        task.put(getCurrentUser())
        await isRead
      }
      await loadPage(task, services, isNewSearch)
    },
    error => feed.myFeedFailed(storableError(error)),
  )
  latest(feed.saveContentFeedPositions, (task, { payload }) => task.put(feed.feedPositionsSaved(payload.cards)))
}
