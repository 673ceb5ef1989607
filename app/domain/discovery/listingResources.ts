import { findSortOption } from '../listings/filters.ts'
import type { Data } from '../records/records.ts'
import { weekOf } from '../time/isoWeek.ts'

export type ResourceName = 'liveListings' | 'trendingListings' | 'resourceListings' | 'auctionListings'

const weekAt = (now: number) => ({ meta_currentYear: new Date(now).getUTCFullYear(), meta_currentWeek: weekOf(now) })

/** A search for what is trending means the week in which it is asked, not that in which it was remembered or shared. */
export const inThisWeek = (search: Data, now: number): Data =>
  'meta_currentWeek' in search ? { ...search, ...weekAt(now) } : search

/** What each of the named lists asks the marketplace for; "this week" is that of the moment. */
export const queryParamsByResources = (now: number): Readonly<Record<ResourceName, Data>> => ({
  liveListings: { pub_type: 'live' },
  trendingListings: {
    ...weekAt(now),
    sort: findSortOption('trending'),
    pub_closedAuction: false,
  },
  resourceListings: { meta_featured: true, pub_closedAuction: false },
  auctionListings: { pub_type: 'auction', sort: findSortOption('auctions') },
})

const minute = 60_000

/** The lists of live shows, in the order in which they are read. */
export const liveListNames = ['trendingLives', 'heroLives', 'upNextLives', 'replaysLives'] as const
export type LiveListName = (typeof liveListNames)[number]

/** What each of them asks for. Shows that go on are heard of every minute, or a little later. */
export const getAllFetchData = (now: number): Readonly<Record<LiveListName, { sort: string; query: Data }>> => {
  const since = (age: number) => `${now - age},`
  return {
    trendingLives: {
      sort: 'pub_audience,-pub_liveAt',
      query: { pub_type: 'live', pub_liveAt: since(2 * minute), pub_isFinished: false },
    },
    heroLives: {
      sort: '-pub_audience,meta_liveFeatured,-pub_liveDateTimestamp',
      query: { pub_type: 'live', pub_liveDateTimestamp: since(24 * 60 * minute), pub_isFinished: false },
    },
    upNextLives: {
      sort: '-pub_liveDateTimestamp',
      query: { pub_type: 'live', pub_liveDateTimestamp: since(60 * minute), pub_isFinished: false },
    },
    replaysLives: { sort: 'pub_liveDateTimestamp', query: { pub_type: 'live', meta_hasLiveReplay: true } },
  }
}

/** All shows of the kind that a strip begins, as of now. The query may have come by a link: nothing else of it counts. */
export function showsBehind({ query = {}, isReplay = false }: { query?: Data; isReplay?: boolean }, now: number): Data {
  const { trendingLives, upNextLives, replaysLives } = getAllFetchData(now)
  const kind = isReplay ? replaysLives : query.pub_liveAt ? trendingLives : upNextLives
  return { ...kind.query, ...(typeof query.authorId === 'string' && { authorId: query.authorId }) }
}

/** The shows of one host: those that have begun within the last hour or will, the next one first. */
export const showsOfHost = (authorId: string, now: number) => ({
  sort: '-pub_liveDateTimestamp',
  query: { pub_type: 'live', pub_liveDateTimestamp: `${now - 60 * minute},`, pub_isFinished: false, authorId },
})
