import { now } from '../device/clock'
import { mergeListings, type ListingNews } from '../domain/mergeListings.ts'
import type { User } from '../domain/records.ts'
import { getListingMapped } from './listingRecord.ts'
import { normalize, normalizedIncluded, type Resource } from './normalise.ts'
import type { QueryConfig } from './query.ts'
import { mergeUsers, usersIn } from './userRecord.ts'

type Time = Date | string | number

/** What every list of listings becomes, whoever answered it. */
export interface Listed {
  readonly listings: Readonly<Record<string, ListingNews>>
  /** In the order of the answer. */
  readonly listingsIds: readonly string[]
  readonly users: Readonly<Record<string, User>>
}

/** Leaves out the excluded listings, and those that are not newer than a given time. */
export function chosen(listings: readonly ListingNews[], excludedIds: readonly string[] = [], newerThan?: Time | null) {
  const limit = newerThan ? new Date(newerThan).getTime() : -Infinity
  const { ids, entities } = normalize(
    listings.filter(({ _id, createdAt }) => (createdAt?.getTime() ?? now()) > limit && !excludedIds.includes(_id)),
  )
  return { listingsIds: ids, listings: entities }
}

export const listingUpdates = { listings: mergeListings, users: mergeUsers }

type Call = QueryConfig<Listed>['url']

/** The listings of one page that were made after a time. */
export function queryMyFeedFetchNewestListings(
  url: Call,
  excludedIds: readonly string[] | undefined,
  newerThan: Time | null | undefined,
  ...body: readonly object[]
): QueryConfig<Listed> {
  const isExcerpt = body.some(query => 'limit.images' in query)
  return {
    url,
    body,
    transform: (answer: { data: readonly Resource[]; included?: readonly Resource[] }) => {
      const included = normalizedIncluded(answer.included)
      const listings = answer.data.map(listing => getListingMapped(listing, included, isExcerpt))
      return { ...chosen(listings, excludedIds, newerThan), users: usersIn(included) }
    },
    update: listingUpdates,
  }
}

export const queryFetchListings = (url: Call, excludedIds?: readonly string[], ...body: readonly object[]) =>
  queryMyFeedFetchNewestListings(url, excludedIds, undefined, ...body)
