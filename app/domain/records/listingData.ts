import type { Bid } from '../buying/bids.ts'
import type { ExtraPrice } from '../money.ts'
import type { ShipFromAddress } from '../selling/shipFrom.ts'
import {
  flag,
  id,
  list,
  moment,
  money,
  needed,
  number,
  oneOf,
  record,
  type Shape,
  table,
  text,
  timestamp,
} from '../shape.ts'
import type { Data } from './records.ts'
import { type ShowData, showFields } from './showData.ts'

/** A box as sellers type it, in inches and pounds. */
export interface ShippingPackage {
  readonly length: string
  readonly width: string
  readonly height: string
  readonly weight: string
}

/** A further plant of an invoice. */
export interface ExtraListing extends ExtraPrice {
  readonly title?: string
  readonly genus?: string
  readonly species?: string
  readonly publicData?: ListingData
}

/** What everybody may know of a listing, as far as rules and cards read it; features keep more beside it. */
export interface ListingData extends Data, ShowData {
  readonly type?: 'sell' | 'auction' | 'live'
  readonly genus?: string
  readonly species?: string
  /** Of a hybrid. */
  readonly parentSpeciesA?: string
  readonly parentSpeciesB?: string
  readonly tradeName?: string
  readonly importedRecently?: string
  readonly variegation?: string
  readonly plantType?: string
  readonly rooted?: string
  readonly location?: {
    readonly city?: string
    readonly state?: string
    readonly country?: string
    readonly zip?: string
  }
  readonly shippingAddress?: { readonly country?: string }
  readonly inStock?: boolean
  /** Milliseconds. */
  readonly publishOrRestockTimestamp?: number

  /** Cents; in an auction the standing bid. */
  readonly currentAmount?: number
  /** Cents. */
  readonly reservePrice?: number
  /** ISO-8601. */
  readonly auctionDate?: string
  readonly closedAuction?: boolean
  readonly extraListings?: readonly ExtraListing[]
  /** An invoice. */
  readonly isQuickSell?: boolean
  /** Who is to pay the invoice, as its seller calls them. */
  readonly groupId?: string
  readonly hasFullFeesForSeller?: boolean
  readonly canPayWithKlarna?: boolean
  readonly canMakeOffers?: boolean
  /** Standing offers by the id of who made them. */
  readonly offersByCustomers?: Readonly<Record<string, { readonly transactionId: string }>>

  readonly ownShipping?: boolean
  readonly ownPlatformShipping?: boolean
  readonly shippingPackage?: Partial<ShippingPackage>
  readonly shipWorldwideFromOutdoorUs?: boolean
  readonly allowedShippingCountries?: readonly string[]
}

const described = { genus: text, species: text }

export const listingShape: Shape<ListingData> = record<ListingData>({
  ...described,
  type: oneOf('sell', 'auction', 'live'),
  parentSpeciesA: text,
  parentSpeciesB: text,
  tradeName: text,
  importedRecently: text,
  variegation: text,
  plantType: text,
  rooted: text,
  location: record({ city: text, state: text, country: text, zip: text }),
  shippingAddress: record({ country: text }),
  inStock: flag,
  publishOrRestockTimestamp: timestamp,
  currentAmount: number,
  reservePrice: number,
  auctionDate: moment,
  closedAuction: flag,
  extraListings: list(value => extraShape(value) ?? {}),
  isQuickSell: flag,
  groupId: text,
  hasFullFeesForSeller: flag,
  canPayWithKlarna: flag,
  canMakeOffers: flag,
  offersByCustomers: table(record({ transactionId: needed(id) })),
  ownShipping: flag,
  ownPlatformShipping: flag,
  shippingPackage: record({ length: text, width: text, height: text, weight: text }),
  shipWorldwideFromOutdoorUs: flag,
  allowedShippingCountries: list(text),
  ...showFields,
})

/** Whatever of a further plant cannot be read stays without a price: nobody is to see a smaller sum than they pay. */
const extraShape = record<ExtraListing>({
  ...described,
  title: text,
  price: money,
  quantity: value => number(value) ?? NaN,
  publicData: listingShape,
})

/** What only its seller sees. */
export interface ListingPrivateData extends Data {
  readonly shippingAddressFrom?: ShipFromAddress
  /** The id of the form that has made it. */
  readonly formId?: string
  /** When a form last wrote it, in milliseconds. */
  readonly savedAt?: number
  /** Ids of the lines that an invoice bills. */
  readonly lineIds?: readonly string[]
}

/** What the marketplace itself says of a listing. */
export interface ListingMetadata extends Data {
  readonly totalViews?: number
  /** The plan of its seller. */
  readonly starter?: boolean
  readonly international?: boolean
  readonly bidHistory?: readonly Bid[]
  readonly liveFeatured?: boolean
  readonly liveReplayUrls?: readonly string[]
}
