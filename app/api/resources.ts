import type { Money } from '../domain/money.ts'
import type { ListingData, ListingMetadata, ListingPrivateData } from '../domain/records/listingData.ts'
import type {
  Booking,
  Data,
  Message,
  MyUser,
  PaymentMethod,
  PhotoSize,
  Review,
  Uuid,
} from '../domain/records/records.ts'
import type { Paged } from './paged.ts'

/** What the marketplace can tell of each kind of resource. `shapes.ts` says what of it is taken. */
export interface Attributes {
  readonly listing: {
    readonly title: string
    readonly description: string
    readonly price: Money
    readonly geolocation: { readonly lat: number; readonly lng: number }
    readonly state: string
    readonly deleted: boolean
    /** The search service writes it as a text. */
    readonly createdAt: Date | string
    readonly publicData: ListingData
    readonly metadata: ListingMetadata
    readonly protectedData: Data
    readonly privateData: ListingPrivateData
  }
  readonly user: Pick<MyUser, 'createdAt' | 'email' | 'emailVerified' | 'stripeConnected'> & {
    readonly banned: boolean
    readonly deleted: boolean
    readonly identityProviders: unknown
    readonly profile: Pick<MyUser, ProfileField>
  }
  readonly image: { readonly variants: Readonly<Record<string, PhotoSize>> }
  readonly stock: { readonly quantity: number }
  readonly review: Omit<Review, '_id' | 'authorId'>
  readonly message: { readonly content: string; readonly createdAt: Message['createdAt'] }
  readonly transaction: Booking['attributes']
  readonly stripeAccount: { readonly stripeAccountData: PayoutAccount }
  readonly stripeAccountLink: { readonly url: string }
  readonly stripeCustomer: object
  readonly stripePaymentMethod: Omit<PaymentMethod, 'id'>
}
type ProfileField =
  | 'firstName'
  | 'lastName'
  | 'displayName'
  | 'abbreviatedName'
  | 'bio'
  | 'publicData'
  | 'protectedData'
  | 'privateData'
  | 'metadata'

export interface PayoutAccount {
  readonly charges_enabled?: boolean
  readonly payouts_enabled?: boolean
  readonly capabilities?: Readonly<Record<string, string>>
  readonly default_currency?: string
}

export type Kind = keyof Attributes
type ToOne =
  | 'author'
  | 'currentStock'
  | 'customer'
  | 'defaultPaymentMethod'
  | 'listing'
  | 'profileImage'
  | 'provider'
  | 'sender'
  | 'stripeCustomer'
type ToMany = 'images' | 'messages' | 'reviews'

interface Reference {
  readonly id: Uuid | string
  readonly type: string
}

/**
 * A resource as an answer has it. Any attribute and relation may be missing: it was not asked for, nobody ever wrote
 * it, or it went with a closed account or a deleted listing.
 */
export interface Resource<K extends Kind = Kind> extends Reference {
  readonly attributes?: Partial<Attributes[K]>
  readonly relationships?: Readonly<Record<string, { readonly data?: Reference | readonly Reference[] } | undefined>>
}

/** A resource made flat: its attributes, and the ids of what it is related to. */
export type Entity<K extends Kind> = Partial<Attributes[K]> & {
  readonly id: string
  readonly relationships: { readonly [name in ToOne]?: string } & { readonly [name in ToMany]?: readonly string[] }
}

/** What an answer included, by type and id. */
export type Included = { readonly [K in Kind]?: Readonly<Record<string, Entity<K>>> }

/** An answer about one resource. */
export interface One<K extends Kind> {
  readonly data: Resource<K>
  readonly included?: readonly Resource[]
}
/** An answer with a list of them. */
export interface Many<K extends Kind> {
  readonly data?: readonly Resource<K>[]
  readonly included?: readonly Resource[]
  readonly meta?: Partial<Paged>
}
