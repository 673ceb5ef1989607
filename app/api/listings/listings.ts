import { now } from '../../device/clock'
import { createOrder } from '../../domain/inOrder.ts'
import { findSortOption } from '../../domain/listings/filters.ts'
import { mergeListings, type ListingNews } from '../../domain/listings/mergeListings.ts'
import type { Data, User } from '../../domain/records/records.ts'
import { getMyLives, getMyPrivateListings } from '../backendOperations.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { normalize, normalizedIncluded } from '../normalise.ts'
import { type Paged, pagedOf } from '../paged.ts'
import type { Call, QueryConfig } from '../query.ts'
import { queryText } from '../queryText.ts'
import type { Many } from '../resources.ts'
import type { Token } from '../tokenStore.ts'
import { mergeUsers, usersIn } from '../users/userRecord.ts'
import { getListingMapped } from './listingRecord.ts'

type Time = Date | string | number

/** What every list of listings becomes, whoever answered it. */
export interface Listed {
  readonly listings: Readonly<Record<string, ListingNews>>
  /** In the order of the answer. */
  readonly listingsIds: readonly string[]
  readonly users: Readonly<Record<string, User>>
}

/** A draft may have waited for long, and what was sold out is news once there is more. */
const cameOutAt = ({ publicData, createdAt }: ListingNews) =>
  new Date(publicData?.publishOrRestockTimestamp ?? createdAt ?? now()).getTime()

/**
 * Leaves out the excluded listings, and those that did not come out after a given time. A list that does not tell how they
 * stand has only what is on sale.
 */
export function chosen(listings: readonly ListingNews[], excludedIds: readonly string[] = [], newerThan?: Time | null) {
  const limit = newerThan ? new Date(newerThan).getTime() : -Infinity
  const { ids, entities } = normalize(
    listings
      .filter(listing => cameOutAt(listing) > limit && !excludedIds.includes(listing._id))
      .map(listing => ({ isClosed: false, deleted: false, ...listing })),
  )
  return { listingsIds: ids, listings: entities }
}

export const listingUpdates = { listings: mergeListings, users: mergeUsers }

/** For whoever asks for listings: what was read or written of one since then is not undone by an older answer. */
export const takeTurn = createOrder()

interface ListOptions {
  readonly excludedIds?: readonly string[]
  /** Cards need one photo, so that most lists ask for no more. */
  readonly hasAllPhotos?: boolean
}

/** The listings of one page that were made after a time. */
export const queryMyFeedFetchNewestListings = (
  call: Call,
  newerThan?: Time | null,
  { excludedIds, hasAllPhotos = false }: ListOptions = {},
): QueryConfig<Listed> => {
  const isNews = takeTurn()
  return {
    call,
    transform: ({ data = [], ...answer }: Many<'listing'>) => {
      const included = normalizedIncluded(answer.included)
      const listings = data.map(listing => getListingMapped(listing, included, !hasAllPhotos))
      return { ...chosen(listings, excludedIds, newerThan), users: usersIn(included) }
    },
    update: {
      ...listingUpdates,
      listings: (now, next) =>
        mergeListings(now, Object.fromEntries(Object.entries(next).filter(([id]) => !now[id] || isNews(id)))),
    },
  }
}

export const queryFetchListings = (call: Call, options?: ListOptions) =>
  queryMyFeedFetchNewestListings(call, undefined, options)

/** What a listing's page or card needs of it, beside its id. */
export const listingIncludes = { include: ['author', 'author.profileImage', 'images', 'currentStock'] }

/** What a card shows of a listing: one photo, and few fields. */
export const asCards = {
  ...listingIncludes,
  'limit.images': 1,
  'fields.listing': ['title', 'geolocation', 'price', 'publicData', 'metadata', 'createdAt'],
  'fields.user': ['profile.displayName', 'profile.abbreviatedName', 'profile.metadata'],
  // The large one is for the feed, whose tiles are higher than the default photo.
  'fields.image': ['square-small', 'square-small2x', 'default', 'scaled-large'].map(name => `variants.${name}`),
}

/** The plants that everybody can buy, the newest first. */
export const plantsOnSale = {
  sort: findSortOption('newest'),
  // A live show has no plant of its own.
  pub_type: 'sell,auction',
  pub_isPrivate: false,
  ...asCards,
}

/** One page of a list. */
export type ListedPage = Listed & Paged

export function queryListingsPage(call: Call, options?: ListOptions): QueryConfig<ListedPage> {
  const listed = queryFetchListings(call, options)
  return { ...listed, transform: answer => ({ ...listed.transform(answer), ...pagedOf(answer) }) }
}

/** As many as the marketplace gives at once. */
export const mostIds = 100

/** These listings, as far as they are still public. Not more than `mostIds`. */
export const getListingsByIds = (client: MarketplaceClient, ids: readonly string[]) =>
  queryFetchListings(() => client.listings.query({ ids, ...asCards, per_page: mostIds }))

/** A page of what a person offers in public. */
export const fetchUserOffers = (
  client: MarketplaceClient,
  author_id: string,
  query: { readonly page: number; readonly per_page: number; readonly pub_inStock?: true },
) => queryListingsPage(() => client.listings.query({ ...plantsOnSale, author_id, ...query }))

/** One page of a search. */
export const fetchSearchPage = (client: MarketplaceClient, search: Data, page: number) =>
  queryListingsPage(() => client.listings.query({ ...search, ...asCards, page, per_page: 48 }))

/** Live shows are among them, whose cards say what they are about. */
export const asShows = { ...asCards, 'fields.listing': [...asCards['fields.listing'], 'description'] }

/** One page of a named list. */
export const fetchResourcePage = (client: MarketplaceClient, search: Data, page: number, perPage: number) =>
  queryListingsPage(() => client.listings.query({ pub_isPrivate: false, ...search, ...asShows, page, perPage }))

/** One page of what somebody has listed, drafts and closed ones included. */
export const fetchOwnListings = (client: MarketplaceClient, page: number) =>
  queryListingsPage(() =>
    client.ownListings.query({
      ...asCards,
      'fields.listing': [...asCards['fields.listing'], 'state'],
      page,
      per_page: 70,
    }),
  )

/** One page of the seller's invoices, which no search finds. */
export const fetchMyInvoices = (token: Token | null, page: number) =>
  queryListingsPage(() => getMyPrivateListings(queryText({ page, per_page: 100 }), token), { hasAllPhotos: true })

/** One page of the person's live shows, those to come and those of the past. */
export const fetchOwnLives = (token: Token | null, page: number) =>
  queryListingsPage(() => getMyLives(queryText({ page, per_page: 100 }), token))

/** Those that fit the filter, but for the one beside which they are shown. */
export const fetchPlantsBeside = (client: MarketplaceClient, listingId: string, filter: Data) =>
  queryFetchListings(() => client.listings.query({ ...plantsOnSale, ...filter, page: 1, per_page: 10 }), {
    excludedIds: [listingId],
  })
