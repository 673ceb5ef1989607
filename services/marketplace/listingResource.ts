import type { Data } from '../../app/domain/records/records.ts'
import { types } from '../codec.ts'
import { withOwnAddresses } from '../http/ownAddresses.ts'
import { namedId } from '../ids.ts'
import type { Listing } from '../records.ts'
import type { Resource } from './document.ts'
import { imageResource } from './images.ts'
import { type Around, person } from './userResource.ts'

const withFilms = (metadata: Data, origin: string) =>
  Array.isArray(metadata.liveReplayUrls)
    ? { ...metadata, liveReplayUrls: metadata.liveReplayUrls.map(url => withOwnAddresses(String(url), origin)) }
    : metadata

/** A listing as everybody sees it, or with `own` as its seller does. */
export const listingResource = (listing: Listing, around: Around, own = false): Resource => ({
  id: listing.id,
  type: own ? 'ownListing' : 'listing',
  attributes: () => ({
    title: listing.title,
    description: listing.description ?? null,
    price: listing.price ? new types.Money(listing.price.amount, listing.price.currency) : null,
    geolocation: listing.geolocation ? new types.LatLng(listing.geolocation.lat, listing.geolocation.lng) : null,
    state: listing.state,
    deleted: listing.deleted,
    createdAt: new Date(listing.createdAt),
    publicData: listing.publicData,
    metadata: withFilms(listing.metadata, around.origin),
    ...(own && { privateData: listing.privateData }),
  }),
  relations: {
    author: person(listing.authorId, around),
    images: () =>
      listing.imageIds.flatMap(id => {
        const image = around.services.store.get('images', id)
        return image ? [imageResource(image, around.origin)] : []
      }),
    currentStock: () =>
      listing.stock === undefined
        ? undefined
        : { id: namedId('stock', listing.id), type: 'stock', attributes: () => ({ quantity: listing.stock }) },
  },
})
