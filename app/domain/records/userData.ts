import type { SavedRate } from '../buying/shippingRates.ts'
import type { ShipFromAddress } from '../selling/shipFrom.ts'
import { id, ids, record, timestamp } from '../shape.ts'
import type { ListingData } from './listingData.ts'
import type { Data } from './records.ts'
import type { LiveModerators } from './showData.ts'

/** What everybody may know of a person; features keep more beside it. */
export interface UserPublicData extends Data {
  /** Ids of people. */
  readonly followers?: readonly string[]
  readonly followed?: readonly string[]
  readonly likedListings?: readonly string[]
  /** When the device of a host last said that their show goes on, in milliseconds, and which show it is. */
  readonly liveAt?: number
  readonly lastLiveId?: string
}

export const profileShape = record<UserPublicData>({
  followers: ids,
  followed: ids,
  likedListings: ids,
  liveAt: timestamp,
  lastLiveId: id,
})

/** What the marketplace itself says of a person, for everybody to see; features keep more beside it. */
export interface UserMetadata extends Data {
  readonly username?: string
  readonly verified?: boolean
  readonly starter?: boolean
  readonly international?: boolean
  /** Sells from other countries than the United States. */
  readonly canUploadOutdoorUs?: boolean
  /** How much the people whom one follows have published since one looked, by their ids. */
  readonly badgesByUsers?: Readonly<Record<string, number>>
  readonly starVouchNumberOfReviews?: number
  readonly starVouchTotalRating?: number
}

/** What a person shares with those they trade with. */
export interface ProtectedData extends Data {
  readonly country?: string
  readonly phoneNumber?: string
  readonly address?: Data & { readonly country?: string }
  /** What the last listing said of its plant: the next one begins with it. */
  readonly lastListingValues?: ListingData & { readonly description?: string }
  /** Whence the last listing or invoice ships. */
  readonly shippingAddressFrom?: ShipFromAddress
  /** By the ids of the plants. */
  readonly shippingRatesByListing?: Readonly<Record<string, SavedRate | undefined>>
}

/** What only the person sees. */
export interface PrivateData extends Data {
  readonly membershipPlanId?: string
  readonly genusesInterests?: readonly string[]
  readonly genusesFollowed?: readonly string[]
  /** Half hours of live time that cost nothing. */
  readonly userFreePods?: number
  /** Whom a host has named last: they are there in the next show, too. */
  readonly moderators?: LiveModerators
}
