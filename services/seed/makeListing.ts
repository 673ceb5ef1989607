import type { Money } from '../../app/domain/money.ts'
import { deepMerge } from '../../app/domain/records/merge.ts'
import type { Data } from '../../app/domain/records/records.ts'
import { weekOf } from '../../app/domain/time/isoWeek.ts'
import { idOf, namedId } from '../ids.ts'
import type { Listing } from '../records.ts'
import type { Services } from '../services.ts'
import type { Store } from '../store.ts'
import type { Address } from './addresses.ts'
import { makeShow } from './makeShow.ts'

const capital = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase()

/** A test may name the seller and give the price in cents; what other fields repeat follows. */
export const readListing = ({ author, price, ...values }: Data): Data => {
  const amount = typeof price === 'number' ? price : (price as Money | undefined)?.amount
  const publicData = values.publicData as Data | undefined
  const { auctionDate, liveDate } = publicData ?? {}
  return {
    ...values,
    ...(typeof author === 'string' && { authorId: idOf('users', author) }),
    ...(amount !== undefined && { price: { amount, currency: 'USD' } }),
    publicData: {
      ...(amount !== undefined && { currentAmount: amount }),
      ...(typeof auctionDate === 'string' && { auctionDateTimestamp: Date.parse(auctionDate) }),
      ...(typeof liveDate === 'string' && { liveDateTimestamp: Date.parse(liveDate) }),
      ...publicData,
    },
  }
}

/** Different pictures of one plant, so many or those with these numbers. Each keeps its id, whichever others there are. */
const takePhotos = (store: Store, genus: string, id: string, photos: unknown) =>
  (Array.isArray(photos) ? photos : Array.from({ length: Number(photos) }, (_, place) => place + 1)).map(number => {
    const view = number > 1 ? `${id} ${number}` : id
    const imageId = namedId('plant', view)
    store.save('images', { id: imageId, drawing: ['plant', genus, view], width: 800, height: 1000 })
    return imageId
  })

/** A plant on sale by a seller, in stock and with a picture or as many as `photos` says, with what else is said of it. */
export const makeListing = (id: string, { photos = 1, ...values }: Data, services: Services): Listing => {
  const { store, clock } = services
  const given = values as Partial<Listing>
  if (given.publicData?.type === 'live') return makeShow(id, values, services)
  const { genus = 'monstera', species = 'Deliciosa' } = (given.publicData ?? {}) as { genus?: string; species?: string }
  const authorId = given.authorId ?? namedId('users', 'rowan')
  const from = store.get('users', authorId)?.protectedData
  const { origin, ...address } = (from?.shippingAddressFrom ?? from?.address ?? {}) as Partial<Address>
  const { city, country = 'US', state, zip } = address
  const createdAt = given.createdAt ?? clock.iso()
  const listing: Listing = {
    id,
    authorId,
    title: `${capital(genus)} ${species} 🌱`,
    price: { amount: 5000, currency: 'USD' },
    geolocation: origin && { lat: origin.lat, lng: origin.lng },
    state: 'published',
    deleted: false,
    createdAt,
    publicData: {
      location: { city, country, state, zip },
      ownShipping: country !== 'US',
      ownPlatformShipping: false,
      shippingPackage: { length: '8', width: '8', height: '8', weight: '1' },
      hybrid: 'no',
      importedRecently: 'no',
      variegation: 'no',
      rooted: 'yes-terrestrial',
      countryFrom: country,
      allowedShippingCountries: [],
      shipWorldwideFromOutdoorUs: country !== 'US',
      plantType: 'plant',
      genus,
      tradeName: species,
      species,
      type: 'sell',
      canMakeOffers: true,
      canPayWithKlarna: false,
      currentAmount: 5000,
      isPrivate: false,
      closedAuction: false,
      closedAuctionInt: 0,
      rootsImages: [],
      publishOrRestockTimestamp: Date.parse(createdAt),
    },
    privateData: { shippingAddressFrom: address },
    metadata: {
      totalViews: 0,
      viewsByCurrentDay: 0,
      currentYear: new Date(clock.now()).getUTCFullYear(),
      currentWeek: given.metadata?.viewsByCurrentDay ? weekOf(clock.now()) : 0,
    },
    imageIds: takePhotos(store, genus, id, photos),
    stock: 3,
  }
  return deepMerge(listing, values)
}
