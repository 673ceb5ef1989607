import { randomUUID } from 'node:crypto'
import type { Money } from '../../app/domain/money.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { idText } from '../codec.ts'
import { Refusal, forbidden, invalid, notFound } from '../http/refusal.ts'
import { namedId } from '../ids.ts'
import { tellOfClosedPlant } from '../live/plants.ts'
import type { Listing, ListingState } from '../records.ts'
import type { Store } from '../store.ts'
import { tellFollowers } from './followers.ts'
import { saveListing } from './keep.ts'
import { listingResource } from './listingResource.ts'
import { pageOfListings } from './listings.ts'
import { mergeData } from './merge.ts'
import { type Ask, command, me, query, show } from './operation.ts'

const ownListing = (ask: Ask, id: unknown): Listing => {
  const user = me(ask)
  const listing = ask.services.store.get('listings', idText(id) ?? '')
  if (!listing || listing.deleted) throw notFound()
  if (listing.authorId !== user.id) throw forbidden()
  return listing
}

const readPrice = (price: unknown): Money => {
  const { amount, currency } = price as Money
  if (!Number.isInteger(amount) || amount < 0 || typeof currency !== 'string') throw invalid('price: whole cents.')
  return { amount, currency }
}

const readImages = (store: Store, images: unknown) => {
  if (!Array.isArray(images)) throw invalid('images: a list of ids.')
  return images.map(image => {
    const id = idText(image) ?? ''
    if (!store.get('images', id)) throw invalid('images: no such image.')
    return id
  })
}

/** What is not sent stays as it is. */
const written = (store: Store, listing: Listing, fields: Data): Listing => {
  const { title = listing.title, description = listing.description, geolocation, price, images } = fields
  if (typeof title !== 'string' || !title.trim()) throw invalid('title: a text.')
  return {
    ...listing,
    title,
    description: description === '' ? undefined : (description as string | undefined),
    ...(geolocation !== undefined && { geolocation: readPlace(geolocation) }),
    ...(price !== undefined && { price: readPrice(price) }),
    ...(images !== undefined && { imageIds: readImages(store, images) }),
    publicData: mergeData(listing.publicData, fields.publicData),
    privateData: mergeData(listing.privateData, fields.privateData),
  }
}

const readPlace = (place: unknown) => {
  const { lat, lng } = place as NonNullable<Listing['geolocation']>
  return { lat, lng }
}

const keep = (ask: Ask, listing: Listing) => listingResource(saveListing(ask.services.store, listing), ask, true)

const publish = (ask: Ask, draft: Listing) => {
  const { store, clock } = ask.services
  const listing = saveListing(store, { ...draft, state: 'published' })
  if (!listing.publicData.isPrivate) tellFollowers(store, listing.authorId)
  // An auction whose end has passed is over before anybody sees it.
  clock.catchUp()
  return listingResource(store.get('listings', listing.id)!, ask, true)
}

const create = (path: string, save: (ask: Ask, draft: Listing) => ReturnType<typeof keep>) =>
  command(`own_listings/${path}`, (fields, ask) => {
    const { store, clock } = ask.services
    const empty: Listing = {
      id: randomUUID(),
      authorId: me(ask).id,
      title: '',
      state: 'draft',
      deleted: false,
      createdAt: clock.iso(),
      publicData: {},
      privateData: {},
      metadata: {},
      imageIds: [],
    }
    return save(ask, written(store, empty, fields))
  })

const move = (path: string, from: ListingState, save: (ask: Ask, listing: Listing) => ReturnType<typeof keep>) =>
  command(`own_listings/${path}`, ({ id }, ask) => {
    const listing = ownListing(ask, id)
    if (listing.state !== from) throw new Refusal(409, 'listing-invalid-state', `The listing is ${listing.state}.`)
    return save(ask, listing)
  })

/** What sellers do with their own listings. */
export const ownListingRoutes = [
  show('own_listings/show', ask => listingResource(ownListing(ask, ask.params.id), ask, true)),

  // Drafts, invoices and shows, too: the seller's own pages tell them apart.
  query('own_listings/query', ask => {
    const { id } = me(ask)
    const own = ask.services.store.all('listings').filter(({ authorId, deleted }) => authorId === id && !deleted)
    return pageOfListings(own, ask, true)
  }),

  create('create', publish),
  create('create_draft', keep),
  command('own_listings/update', (fields, ask) =>
    keep(ask, written(ask.services.store, ownListing(ask, fields.id), fields)),
  ),
  move('publish_draft', 'draft', publish),
  move('discard_draft', 'draft', (ask, listing) => keep(ask, { ...listing, deleted: true })),
  move('close', 'published', (ask, listing) => {
    tellOfClosedPlant(ask.services, listing.id)
    return keep(ask, { ...listing, state: 'closed' })
  }),
  move('open', 'closed', (ask, listing) => keep(ask, { ...listing, state: 'published' })),

  command('stock/compare_and_set', ({ listingId, oldTotal, newTotal }, ask) => {
    const listing = ownListing(ask, listingId)
    if (!Number.isInteger(newTotal) || (newTotal as number) < 0) throw invalid('newTotal: a whole number.')
    if (listing.stock !== oldTotal) throw new Refusal(409, 'old-total-mismatch', 'The stock has changed.')
    const { stock: quantity } = saveListing(ask.services.store, { ...listing, stock: newTotal as number })
    return { id: namedId('stock', listing.id), type: 'stock', attributes: () => ({ quantity }) }
  }),
]
