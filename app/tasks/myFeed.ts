import equal from 'fast-deep-equal'
import { getListingsByIds } from '../api/listings.ts'
import { fetchFeedPage, findNewest } from '../api/myFeed.ts'
import { storableError } from '../domain/errors.ts'
import { isNewSince } from '../domain/feedGrid.ts'
import { currentUserFailed, getCurrentUser, userDataFetched } from '../store/currentUser.ts'
import { selectMyUser } from '../store/currentUserSelectors.ts'
import { selectFollowedGenera } from '../store/genera.ts'
import * as feed from '../store/myFeed.ts'
import type { Ids } from '../store/paging.ts'
import type { RootState } from '../store/root.ts'
import type { Task } from '../store/runner.ts'
import type { AppWatcher, Services } from './watcher.ts'

const mostGenera = 100

/** What the person follows, then what they keep looking at. */
const wantedGenera = (state: RootState) => {
  const interests = (selectMyUser(state).privateData?.genusesInterests ?? []) as Ids
  return [...new Set([...selectFollowedGenera(state), ...interests])].slice(0, mostGenera)
}

/** The person's own genera come first until all of them were shown; another choice of genera begins anew. */
function begin(state: RootState) {
  const { myFeedFetched, genera: last } = state.MyFeedScreen
  const genera = selectFollowedGenera(state)
  const isFirstPhase = !myFeedFetched || !equal(genera, last)
  const wanted = isFirstPhase ? wantedGenera(state) : []
  return { genera, isFirstPhase, wanted, filters: wanted.length > 0 ? { pub_genus: wanted.join() } : {}, page: 1 }
}
const goOn = ({ MyFeedScreen: { genera, myFeedFetched, filters = {}, endCursor = 1 } }: RootState) => {
  return { genera, isFirstPhase: !myFeedFetched, wanted: undefined, filters, page: endCursor }
}

/** What came out since the last visit. The search service knows them first, the marketplace all that a card shows. */
async function fetchNewest(task: Task, { client }: Services, genera: Ids): Promise<Ids> {
  const { lastVisitedAt } = task.state().App
  if (!lastVisitedAt) return []
  const found = await task.run(findNewest(genera, lastVisitedAt))
  if (!found.ok || found.transformed.length === 0) return []
  const read = await task.run(getListingsByIds(client, found.transformed))
  return read.ok ? found.transformed.filter(id => id in read.transformed.listings) : []
}

async function loadPage(task: Task, services: Services, isNewSearch: boolean) {
  const { genera, isFirstPhase, wanted, filters, page } = (isNewSearch ? begin : goOn)(task.state())
  const [newest, found] = await task.wait(
    Promise.all([
      isFirstPhase && wanted ? fetchNewest(task, services, wanted) : [],
      task.run(fetchFeedPage(services.client, filters, page)),
    ]),
  )
  if (!found.ok) return task.put(feed.myFeedFailed(storableError(found)))

  const { listingsIds, hasNextPage, endCursor } = found.transformed
  const listingsToView = [...newest, ...listingsIds]
  const { App, entities, MyFeedScreen: before } = task.state()
  const newListings = listingsToView.filter(id => isNewSince(App.lastVisitedAt, entities.listings[id]))
  // After the last of the person's genera come all others.
  const isTurn = !hasNextPage && 'pub_genus' in filters
  const next = isTurn ? { filters: {}, hasNextPage: true, endCursor: 1 } : { filters, hasNextPage, endCursor }
  const myFeedFetched = !isFirstPhase || !hasNextPage
  task.put(feed.myFeedLoaded({ listingsToView, newListings, isNewSearch, genera, myFeedFetched, ...next }))

  // Where a page brings nothing that is not there already, nobody sees that there are more.
  const now = task.state().MyFeedScreen.listingsToView
  const isNews = isNewSearch ? now.length > 0 : now !== before.listingsToView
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
