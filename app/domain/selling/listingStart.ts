import { USDCurrency } from '../currencies.ts'
import { additionalOptions } from '../listings/catalogue.ts'
import { idsOf, initiaLImagesData, type NewPhoto, photosOf } from '../photoSet.ts'
import type { ListingData } from '../records/listingData.ts'
import type { Listing, MyUser } from '../records/records.ts'
import { getTimestamp } from '../time/dateTime.ts'
import type { ListingFormValues } from './listingForm.ts'
import { lastShipFrom, noPackage, toShipFrom } from './shipFrom.ts'

/** A copy has the values of another listing and becomes a new one. */
export type EditorMode = 'new' | 'copy' | 'draft' | 'published'

export const editorModeOf = (isCopy: boolean, listing?: Pick<Listing, 'state'>): EditorMode => {
  if (isCopy || !listing) return isCopy ? 'copy' : 'new'
  return listing.state === 'draft' ? 'draft' : 'published'
}

export interface ListingStart {
  readonly mode: EditorMode
  /** What is edited or copied. */
  readonly listing?: Listing
  readonly user: MyUser
  /** For a new one. */
  readonly isAuction?: boolean
  /** What a copy takes along, since those of a listing belong to it alone. */
  readonly photos?: Pick<ListingFormValues, 'images' | 'primaryPhoto'>
  /** Those that this form has sent to the listing, by their ids. */
  readonly sentPhotos?: Readonly<Record<string, NewPhoto>>
  readonly now: number
}

/** A listing's photos, the first of which is its primary one. */
function photosIn({ images }: Listing, sent: ListingStart['sentPhotos'] = {}) {
  const [first = ''] = idsOf(images)
  return { images: photosOf(images, sent), primaryPhoto: sent[first]?.uri ?? first }
}

/** Cents as somebody would type them; nothing in place of a zero. */
const typed = (cents = 0) => (cents > 0 ? (cents / 100).toFixed(cents % 100 ? 2 : 0) : '')

/** An own listing ships from where it says. */
function shipFrom({ listing, user }: ListingStart) {
  if (!listing) return lastShipFrom(user)
  const [lng, lat] = listing.location ?? []
  return toShipFrom(listing.privateData?.shippingAddressFrom, { lat, lng })
}

/** An end that has passed is of no use to another auction. */
const endOf = ({ mode, now }: ListingStart, { auctionDate }: ListingData) =>
  mode === 'draft' || mode === 'published' || (getTimestamp(auctionDate) ?? 0) > now ? auctionDate : undefined

const stockOf = ({ mode, listing }: ListingStart) => {
  const quantity = mode === 'copy' ? 0 : (listing?.currentStock?.quantity ?? 0)
  return mode === 'published' ? quantity : quantity || 1
}

/** With what the editor begins. Only a new listing takes over what the last one said of its plant, but never its price. */
export function initialListingValues(start: ListingStart): ListingFormValues {
  const { mode, listing, user, isAuction = false, photos = { images: initiaLImagesData }, sentPhotos } = start
  const plant = listing?.publicData ?? user.protectedData?.lastListingValues ?? {}
  return {
    type: (listing ? plant.type === 'auction' : isAuction) ? 'auction' : 'sell',
    ...(listing && mode !== 'copy' ? photosIn(listing, sentPhotos) : photos),
    genus: plant.genus ?? '',
    tradeName: plant.species ?? plant.tradeName ?? '',
    description: (listing ? listing.description : user.protectedData?.lastListingValues?.description) ?? '',
    plantType: plant.plantType ?? (listing ? undefined : 'plant'),
    additional: additionalOptions.flatMap(({ key, field, value }) => (plant[field] === value ? key : [])),
    currency: USDCurrency,
    price: typed(listing?.price?.amount),
    stock: stockOf(start),
    canMakeOffers: plant.canMakeOffers ?? true,
    reservePrice: typed(plant.reservePrice),
    auctionDate: endOf(start, plant),
    allowedShippingCountries: plant.allowedShippingCountries ?? [],
    shipWorldwideFromOutdoorUs: plant.shipWorldwideFromOutdoorUs ?? Boolean(user.metadata?.canUploadOutdoorUs),
    shippingAddressFrom: shipFrom(start),
    shippingPackage: { ...noPackage, ...plant.shippingPackage },
    ownShipping: plant.ownShipping ?? false,
    ownPlatformShipping: plant.ownPlatformShipping ?? false,
    termsOfService: mode === 'published',
  }
}
