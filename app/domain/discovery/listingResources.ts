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

/** Whoever is on air, a show or its host. They are heard of every minute, or a little later. */
export const whoIsOnAir = (now: number) => ({ pub_liveAt: `${now - 2 * minute},` })

/** What each of them asks for. */
export const getAllFetchData = (now: number): Readonly<Record<LiveListName, { sort: string; query: Data }>> => {
  const since = (age: number) => `${now - age},`
  return {
    trendingLives: {
      sort: 'pub_audience,-pub_liveAt',
      query: { pub_type: 'live', ...whoIsOnAir(now), pub_isFinished: false },
    },
    heroLives: {
      // Those that people watch first: otherwise a dozen planned shows would leave no room for any on air.
      sort: 'pub_audience,meta_liveFeatured,-pub_liveDateTimestamp',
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
  const { authorId } = query
  if (typeof authorId === 'string')
    return isReplay ? { ...replaysLives.query, authorId } : showsOfHost(authorId, now).query
  return (isReplay ? replaysLives : query.pub_liveAt ? trendingLives : upNextLives).query
}

/** The shows of one host, the next one first. One that goes on for hours, or has begun days late, is among them. */
export function showsOfHost(authorId: string, now: number) {
  const { heroLives, upNextLives } = getAllFetchData(now)
  const aWeekAgo = now - 7 * 24 * 60 * minute
  return { sort: upNextLives.sort, query: { ...heroLives.query, pub_liveDateTimestamp: `${aWeekAgo},`, authorId } }
}
