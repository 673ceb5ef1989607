import type { Money } from '../money.ts'
import type { LineItem } from './lineItems.ts'
import type { ListingData, ListingMetadata, ListingPrivateData } from './listingData.ts'
import type { OrderData, OrderMetadata } from './orderData.ts'
import type { PrivateData, ProtectedData, UserMetadata, UserPublicData } from './userData.ts'

/** The data objects that the marketplace keeps with a record; what they hold depends on the feature. */
export type Data = Record<string, unknown>

export interface Uuid {
  readonly uuid: string
}

export interface PhotoSize {
  readonly url: string
  readonly width: number
  readonly height: number
}

export interface ListingImage extends Partial<PhotoSize> {
  /** The search service does not know it. */
  readonly imageId?: string
  /** The same photo in other sizes, where the answer of a page carried them. */
  readonly sizes?: readonly PhotoSize[]
}

/** A plant, an invoice or a live show. Fields that an answer did not carry are absent. */
export interface Listing {
  readonly _id: string
  readonly id: Uuid
  readonly name?: string
  readonly title?: string
  readonly amount?: number
  readonly price?: Money
  readonly description?: string
  readonly createdAt?: Date
  readonly publicData: ListingData
  readonly metadata: ListingMetadata
  readonly protectedData?: Data
  readonly privateData?: ListingPrivateData
  readonly state?: string
  readonly deleted?: boolean
  readonly isClosed?: boolean
  readonly isSoldOut?: boolean
  readonly currentStock?: { readonly quantity: number }
  /** Longitude first. */
  readonly location?: readonly [number | undefined, number | undefined]
  readonly images?: readonly ListingImage[]
  /** Only a list has shown the listing so far, so that it may have more photos than these. */
  readonly isGalleryPartial?: boolean
  readonly authorId?: string
  readonly authorDisplayName?: string
  readonly authorUserName?: string
  readonly authorIsVerified?: boolean
  readonly authorIsStarter?: boolean
  readonly authorIsIntl?: boolean
  readonly authorProfileImage?: string
}

export interface User {
  readonly _id: string
  readonly id?: string
  readonly displayName?: string
  readonly abbreviatedName?: string
  readonly bio?: string
  readonly createdAt?: Date
  readonly profilePicture?: string
  readonly banned?: boolean
  readonly deleted?: boolean
  readonly numberOfFollowers?: number
  readonly publicData?: UserPublicData
  readonly metadata?: UserMetadata
}

export interface PaymentMethod {
  readonly id: string
  readonly stripePaymentMethodId: string
  readonly card: { readonly brand: string; readonly last4Digits: string }
}

/** The signed-in person. An empty record while nobody is signed in. */
export interface MyUser {
  readonly _id?: string
  readonly id?: string
  readonly createdAt?: Date
  readonly email?: string
  readonly emailVerified?: boolean
  readonly stripeConnected?: boolean
  readonly firstName?: string
  readonly lastName?: string
  readonly displayName?: string
  readonly abbreviatedName?: string
  readonly bio?: string
  readonly profilePicture?: string
  readonly numberOfFollowers?: number
  readonly publicData?: UserPublicData
  readonly protectedData?: ProtectedData
  readonly privateData?: PrivateData
  readonly metadata?: UserMetadata
  readonly stripeCustomerId?: string
  readonly stripeCustomerDefaultPaymentMethodId?: string
  readonly cardPaymentMethods?: readonly PaymentMethod[]
  readonly isStripeAccountNotValid?: boolean
  readonly chargesEnabled?: boolean
  readonly payoutsEnabled?: boolean
  readonly isKlarnaEnabled?: boolean
  readonly defaultCurrency?: string
}

export interface Transition {
  readonly transition: string
  readonly createdAt?: Date
  readonly by: string
}

/** An order. */
export interface Booking {
  readonly _id: string
  readonly attributes: {
    readonly lastTransition?: string
    readonly lastTransitionedAt?: Date
    readonly transitions?: readonly Transition[]
    readonly lineItems?: readonly LineItem[]
    readonly payinTotal?: Money
    readonly payoutTotal?: Money
    readonly protectedData?: OrderData
    readonly metadata?: OrderMetadata
  }
  readonly providerId?: string
  readonly customerId?: string
  readonly listingId?: string
  /** The show in which it was made. */
  readonly liveId?: string
  readonly listingTitle?: string
  readonly listingCoverUrl?: string
  /** The same photo as a small square. */
  readonly listingThumbnailUrl?: string
  /** What the buyer pays, and what the seller gets of it. */
  readonly payInPrice?: Money
  readonly payOutPrice?: Money
  /** The first message of the order, if the buyer wrote it. */
  readonly customerPresentationMessage?: string
  /** When its two sides last wrote to each other, as far as an answer told. */
  readonly lastMessageAt?: Date
  /** The buyer's review of the seller. */
  readonly customerReviewId?: string
  /** The seller's review of the buyer. */
  readonly providerReviewId?: string
  /** When its first step was taken. */
  readonly startAt?: string
}

/** An order as far as it is known: a price preview has no history, an enquiry no price. */
export interface OrderLike {
  readonly attributes?: Booking['attributes'] | null
}

export interface Review {
  readonly _id: string
  readonly type?: 'ofProvider' | 'ofCustomer'
  readonly rating?: number
  readonly content: string
  readonly createdAt?: Date
  readonly authorId?: string
}

export interface Message {
  readonly _id: string
  /** All of it, as it was sent: the words, and the addresses of photos. */
  readonly content?: string
  readonly text: string
  /** The address of a photo, which has no text. */
  readonly image?: string
  readonly createdAt?: Date
  readonly user: { readonly _id: string; readonly name?: string; readonly avatar?: string }
}

/** The messages of one order, newest first. */
export type Conversation = readonly Message[]

/** Every record the app knows, by kind and id. */
export interface Entities {
  readonly listings: Readonly<Record<string, Listing>>
  readonly users: Readonly<Record<string, User>>
  readonly bookings: Readonly<Record<string, Booking>>
  readonly reviews: Readonly<Record<string, Review>>
  readonly conversations: Readonly<Record<string, Conversation>>
  readonly myUser: MyUser
}
