import type { USDCurrency } from '../currencies.ts'
import { additionalOptions } from '../listings/catalogue.ts'
import { toGenusKey } from '../listings/genuses.ts'
import { readCents } from '../money.ts'
import { type ImagesData, primaryOf } from '../photoSet.ts'
import type { MyUser } from '../records/records.ts'
import { formatLabel } from '../text.ts'
import { getTimestamp } from '../time/dateTime.ts'
import { getIsMember } from '../users/membership.ts'
import { type ListingValues, unnamed } from './listingValues.ts'
import { serializeShipping, type ShippingValues } from './shipFrom.ts'

/** A plant that somebody sells, as the editor holds it. */
export interface ListingFormValues extends ShippingValues {
  readonly type: 'sell' | 'auction'
  readonly images: ImagesData
  /** The photo that is saved first: its id, or its address on this device. */
  readonly primaryPhoto?: string
  /** A key of the list, or a text as typed. */
  readonly genus: string
  readonly tradeName: string
  readonly description: string
  /** A key of `plantTypeOptions`. */
  readonly plantType?: string
  /** The keys of `additionalOptions` that are ticked. */
  readonly additional: readonly string[]
  readonly currency: typeof USDCurrency
  /** As typed, in dollars; in an auction what it begins with. */
  readonly price: string
  readonly stock: number
  readonly canMakeOffers: boolean
  /** As typed, in dollars. */
  readonly reservePrice: string
  /** When the auction ends, ISO-8601. */
  readonly auctionDate?: string
  /** No control edits these two: they go with the listing. */
  readonly allowedShippingCountries: readonly string[]
  readonly shipWorldwideFromOutdoorUs: boolean
  readonly termsOfService: boolean
}

export type Seller = Pick<MyUser, 'firstName' | 'lastName' | 'privateData'>

/** What does not read as an amount counts as none: rules and drafts refuse it before. */
const centsOf = (typed: string) => readCents(typed) || 0

const additionOf = ({ additional }: ListingFormValues) => ({
  variegation: 'no',
  rooted: 'no',
  importedRecently: 'no',
  ...Object.fromEntries(
    additionalOptions.filter(({ key }) => additional.includes(key)).map(({ field, value }) => [field, value]),
  ),
})

const titleOf = ({ genus, tradeName }: ListingFormValues) => {
  const name = `${formatLabel(genus)} ${tradeName.trim()}`.trim()
  return name ? `${name} 🌱` : unnamed
}

/** Only members can ask for more than an auction begins with. */
function auctionOf({ reservePrice, price, auctionDate }: ListingFormValues, seller: Seller) {
  const start = centsOf(price)
  return {
    reservePrice: getIsMember(seller) ? Math.max(start, centsOf(reservePrice)) : start,
    auctionDate,
    auctionDateTimestamp: getTimestamp(auctionDate),
  }
}
const noAuction = { reservePrice: undefined, auctionDate: undefined, auctionDateTimestamp: undefined }

/** All that a listing keeps of the form but the photos themselves and its stock. What it lacks is there, too, as undefined. */
export function serializeListingValues(values: ListingFormValues, seller: Seller) {
  const { type, plantType, canMakeOffers, allowedShippingCountries, shipWorldwideFromOutdoorUs } = values
  const { geolocation, publicData, privateData } = serializeShipping(values, seller)
  const amount = centsOf(values.price)
  const tradeName = values.tradeName.trim() || undefined
  return {
    title: titleOf(values),
    description: values.description.trim(),
    price: { amount, currency: values.currency.id },
    geolocation,
    publicData: {
      ...publicData,
      ...(type === 'auction' ? auctionOf(values, seller) : noAuction),
      type,
      genus: toGenusKey(values.genus) || undefined,
      tradeName,
      species: tradeName,
      plantType,
      hybrid: 'no',
      ...additionOf(values),
      canMakeOffers,
      currentAmount: amount,
      allowedShippingCountries,
      shipWorldwideFromOutdoorUs,
    },
    privateData,
    primaryPhoto: primaryOf(values.images, values.primaryPhoto),
  } satisfies ListingValues
}
