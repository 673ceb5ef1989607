import { mergeListings, type ListingNews } from '../../domain/listings/mergeListings.ts'
import type { Table } from '../../domain/records/entities.ts'
import { billedBy } from '../../domain/selling/invoiceLines.ts'
import type { ListingValues } from '../../domain/selling/listingValues.ts'
import { commandOptions, queryChangeListing } from '../listings/listing.ts'
import { getListingMapped, stockFields } from '../listings/listingRecord.ts'
import { mostIds, takeTurn } from '../listings/listings.ts'
import type { MarketplaceClient } from '../marketplace.ts'
import { money } from '../money.ts'
import { normalizedIncluded } from '../normalise.ts'
import type { QueryConfig } from '../query.ts'
import type { Many, One } from '../resources.ts'
import { uuid } from '../uuid.ts'

export interface ListingFields extends ListingValues {
  /** Ids, in order. */
  readonly images?: readonly string[]
}

const written = ({ price, images, ...fields }: ListingFields) => ({
  ...fields,
  ...(price && { price: money(price) }),
  ...(images && { images: images.map(uuid) }),
})

/** The marketplace sells times, too, and wants to know of every listing when there are any: always. */
const availabilityPlan = {
  type: 'availability-plan/time',
  timezone: 'America/New_York',
  entries: ['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'].map(dayOfWeek => ({
    dayOfWeek,
    seats: 1,
    startTime: '00:00',
    endTime: '00:00',
  })),
}

/** The draft says for good which form has made it: whoever goes on with it elsewhere, that form finds it again. */
export const createDraft = (
  { ownListings }: MarketplaceClient,
  formId: string,
  { description, price, privateData, ...fields }: ListingFields,
) => {
  const told = {
    ...fields,
    ...(description && { description }),
    ...(price?.amount && { price }),
    privateData: { ...privateData, formId },
  }
  return queryChangeListing(formId, () =>
    ownListings.createDraft({ ...written(told), availabilityPlan }, commandOptions),
  )
}

/** What is not among the fields stays as it is. */
export const updateListing = ({ ownListings }: MarketplaceClient, id: string, fields: ListingFields) =>
  queryChangeListing(id, () => ownListings.update({ id: uuid(id), ...written(fields) }, commandOptions))

export type Move = 'publishDraft' | 'discardDraft' | 'close' | 'open'
export const moveListing = ({ ownListings }: MarketplaceClient, id: string, move: Move) =>
  queryChangeListing(id, () => ownListings[move]({ id: uuid(id) }, commandOptions))

/** Refused where the listing has another stock by now than `oldTotal`; null stands for none that was ever written. */
export const writeStock = (
  { stock }: MarketplaceClient,
  listingId: string,
  { oldTotal, newTotal }: { readonly oldTotal: number | null; readonly newTotal: number },
): QueryConfig<{ readonly listings: Table<ListingNews> }> => ({
  call: () => stock.compareAndSet({ listingId: uuid(listingId), oldTotal, newTotal }, { expand: true }),
  transform: ({ data }: One<'stock'>) => ({
    listings: { [listingId]: { _id: listingId, id: { uuid: listingId }, ...stockFields(data.attributes) } },
  }),
  // What was read while the change was on its way may have the stock from before.
  update: { listings: (now, next) => (takeTurn(listingId)(), mergeListings(now, next)) },
})

/** Looks at the newest own listings, whatever their state. */
const readNewestOwn = <Found>(
  { ownListings }: MarketplaceClient,
  read: (listings: readonly ListingNews[]) => Found,
): QueryConfig<Found> => ({
  call: () =>
    ownListings.query({
      'fields.listing': ['state', 'privateData'],
      page: 1,
      per_page: mostIds,
    }),
  transform: ({ data = [], included }: Many<'listing'>) => {
    const known = normalizedIncluded(included)
    return read(data.map(listing => getListingMapped(listing, known)))
  },
  update: {},
})

/** Those of them that fit. */
export const findOwnListings = (client: MarketplaceClient, isWanted: (listing: ListingNews) => boolean) =>
  readNewestOwn(client, listings => listings.filter(isWanted))

/** By the id of each invoice line that was billed, that of its invoice. */
export const findBilledLines = (client: MarketplaceClient): QueryConfig<ReadonlyMap<string, string>> =>
  readNewestOwn(client, listings => {
    const invoices = listings.filter(({ state }) => state !== 'draft')
    return new Map(invoices.flatMap(listing => billedBy(listing).map(id => [id, listing._id] as const)))
  })
