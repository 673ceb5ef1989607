import { now } from '../device/clock'
import { mergeListings, type ListingNews } from '../domain/mergeListings.ts'
import type { Data, User } from '../domain/records.ts'
import { sortOptions } from '../domain/search.ts'
import { getListingMapped } from './listingRecord.ts'
import type { MarketplaceClient } from './marketplace.ts'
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

/** What a listing's page or card needs of it, beside its id. */
export const listingIncludes = { include: ['author', 'author.profileImage', 'images', 'currentStock'] }

/** The plants that everybody can buy, the newest first, as cards show them: with one photo. */
export const plantsOnSale = {
  sort: sortOptions.find(({ id }) => id === 'newest')!.key,
  // A live show has no plant of its own.
  pub_type: 'sell,auction',
  pub_isPrivate: false,
  ...listingIncludes,
  'limit.images': 1,
  'fields.listing': ['title', 'geolocation', 'price', 'publicData', 'metadata', 'createdAt'],
  'fields.user': ['profile.displayName', 'profile.abbreviatedName', 'profile.metadata'],
  'fields.image': ['variants.square-small', 'variants.square-small2x', 'variants.default'],
}

/** Those that fit the filter, but for the one beside which they are shown. */
export const fetchPlantsBeside = (client: MarketplaceClient, listingId: string, filter: Data) =>
  queryFetchListings(client.listings.query, [listingId], {
    ...plantsOnSale,
    ...filter,
    page: 1,
    per_page: 10,
  })
