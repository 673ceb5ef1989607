import type { Money } from '../app/domain/money.ts'
import type { TxActor } from '../app/domain/orders/orderProcess.ts'
import type { LineItem } from '../app/domain/records/lineItems.ts'
import type { Data } from '../app/domain/records/records.ts'

/** What a person may keep at the payment provider to be paid out. */
export interface PayoutAccount {
  readonly charges_enabled: boolean
  readonly payouts_enabled: boolean
  readonly capabilities: Readonly<Record<'card_payments' | 'transfers' | 'klarna_payments', string>>
  readonly default_currency: string
}

export interface Card {
  readonly id: string
  readonly brand: string
  readonly last4: string
  /** Why its bank refuses to pay. */
  readonly declines?: Decline
  /** Its owner took it away; no card comes back from that. */
  readonly isRemoved?: true
}

export type Decline = 'do_not_honor' | 'insufficient_funds' | 'generic_decline'

/** One payment of an order, from the wish to pay until the money is there, or back again. */
export interface Intent {
  readonly id: string
  readonly orderId: string
  readonly customerId: string
  /** Cents. */
  readonly amount: number
  readonly method: 'card' | 'klarna'
  /** Only "succeeded" and "refunded" ones have taken money, once each. */
  readonly status: 'requires_payment_method' | 'requires_action' | 'succeeded' | 'canceled' | 'refunded'
  /** Whoever knows it may pay. */
  readonly secret: string
  /** What has paid, if it was a card. */
  readonly cardId?: string
  /** What it was for, as the app noted it. */
  readonly listingId?: string
  /** Why the last try failed. */
  readonly error?: { readonly code: string; readonly decline_code?: string; readonly message: string }
}

export interface BankAccount {
  readonly last4: string
  readonly currency: string
}

export interface User {
  readonly id: string
  readonly name?: string
  readonly email: string
  readonly emailVerified: boolean
  readonly password: string
  readonly createdAt: string
  readonly firstName: string
  readonly lastName: string
  readonly displayName?: string
  readonly bio?: string
  readonly publicData: Data
  readonly protectedData: Data
  readonly privateData: Data
  readonly metadata: Data
  readonly imageId?: string
  /** Who the person is at Facebook or Apple, as the dialogs' tokens say it. */
  readonly identity?: string
  readonly payout?: PayoutAccount
  /** Where the payouts go. */
  readonly bank?: BankAccount
  readonly customer?: { readonly card?: Card }
  /** The account is closed: by the person, or by the marketplace. Their listings went with it. */
  readonly closed?: 'deleted' | 'banned'
  /** How the plan is paid for; every month unless this says otherwise. */
  readonly isBilledYearly?: boolean
}

export type ListingState = 'draft' | 'published' | 'closed'

export interface Listing {
  readonly id: string
  readonly name?: string
  readonly authorId: string
  readonly title: string
  readonly description?: string
  readonly price?: Money
  readonly geolocation?: { readonly lat: number; readonly lng: number }
  readonly state: ListingState
  readonly deleted: boolean
  readonly createdAt: string
  readonly publicData: Data
  readonly privateData: Data
  readonly metadata: Data
  readonly imageIds: readonly string[]
  /** Absent while the stock was never set. */
  readonly stock?: number
  /** Who leads an auction, and up to what; no answer shows it. */
  readonly leader?: { readonly userId: string; readonly maximum: number }
}

/** What one person buys from another. */
export interface Order {
  readonly id: string
  readonly name?: string
  readonly customerId: string
  readonly providerId: string
  readonly listingId: string
  /** Oldest first; the last one decides the state. */
  readonly transitions: readonly { readonly transition: string; readonly createdAt: string; readonly by: TxActor }[]
  readonly lineItems: readonly LineItem[]
  /** Absent while there is no price. */
  readonly payinTotal?: Money
  readonly payoutTotal?: Money
  readonly protectedData: Data
  readonly metadata: Data
  /** Its latest payment. */
  readonly intentId?: string
  /** The rate came with a bid or an offer and stays as it is. */
  readonly hasAgreedRate?: boolean
}

/** What one side of an order writes to the other. */
export interface Message {
  readonly id: string
  readonly orderId: string
  readonly senderId: string
  readonly content: string
  readonly createdAt: string
}

export interface Review {
  readonly id: string
  /** Absent for what was written before orders were kept here. */
  readonly orderId?: string
  readonly type: 'ofProvider' | 'ofCustomer'
  readonly authorId: string
  readonly subjectId: string
  readonly rating: number
  readonly content?: string
  readonly createdAt: string
}

/** A plant of a show, as its host or a sale has last told of it. */
export interface ShowPlant extends Data {
  readonly listingId: string
}

/** An auction in a show, until its outcome is told. */
export interface ShowAuction {
  readonly listingId: string
  readonly finishedAt: number
  /** The plant as it was when the auction began. */
  readonly plant: ShowPlant
  /** The one that wins so far. */
  readonly bid?: Data
}

/** What the live service keeps of a show, under the id of its listing. */
export interface Show {
  readonly id: string
  readonly name?: string
  readonly note?: string
  readonly plants: readonly ShowPlant[]
  readonly chat: readonly Data[]
  readonly pinnedChat?: Data
  /** The plant on screen, and the bids for it. */
  readonly onScreen?: string
  readonly bids: readonly Data[]
  readonly auctions: readonly ShowAuction[]
  /** Those that were recorded, each once. */
  readonly sales: readonly { readonly orderId: string; readonly listingId: string; readonly userId: string }[]
  /** The viewer who is on video with the host. */
  readonly guest?: Data
  readonly mutedUsers: readonly string[]
  readonly blockedUsers: readonly string[]
  /** When it first went on air. */
  readonly startedAt?: string
  /** While the video is being recorded. */
  readonly recording?: { readonly resourceId: string; readonly sid: string }
}

/** A picture is drawn when somebody first looks at it; one without a drawing was uploaded. */
export interface Image {
  readonly id: string
  readonly drawing?: readonly ['plant', genus: string, id: string] | readonly ['portrait' | 'scene', name: string]
  readonly width: number
  readonly height: number
}

/** An uploaded file; that of a listing or a person has the id of its picture. */
export interface Upload {
  readonly id: string
  readonly type: 'image/jpeg' | 'image/png' | 'video/mp4'
  readonly base64: string
}

/** What would have gone out by mail; tests read it here. */
export interface Mail {
  readonly id: string
  readonly at: string
  readonly to: string
  readonly about: string
  readonly values?: Data
}

/** Kept under a digest of its text, so that a copy of the data opens no session. */
export interface Token {
  readonly id: string
  readonly session: string
  readonly use: 'access' | 'refresh'
  readonly userId?: string
  readonly expiresAt: number
}

/** Lets one person onto one page of the payment provider. Kept under a digest of its text, like a token. */
export interface Ticket {
  readonly id: string
  readonly page: 'checkout' | 'portal' | 'verify' | 'payout' | 'klarna'
  readonly userId: string
  readonly expiresAt: number
  /** What the person is there for. */
  readonly wish: {
    readonly planId?: string
    readonly isAnnually?: boolean
    readonly isSubscriptionUpdate?: boolean
    readonly intentId?: string
    readonly returnUrl?: string
  }
  /** A digest of the form that was sent with success, and where the person went on to. */
  readonly done?: { readonly form: string; readonly url: string }
}

/** Details that were told to the payment provider alone; whoever has the id may use them, once. */
export interface DetailsToken {
  readonly id: string
  readonly about: 'account' | 'bank'
  readonly bank?: BankAccount
}

export interface Link {
  readonly id: string
  readonly url: string
}

export interface Page {
  readonly id: string
  readonly title: string
  readonly content: string
  /** Name of the picture above the text. */
  readonly cover?: string
}

export interface Place {
  readonly id: string
  readonly street: readonly [number: string, route: string]
  readonly city: string
  readonly state: readonly [short: string, long: string]
  readonly country: readonly [short: string, long: string]
  readonly zip: string
  /** Some places are known without their postal code; a look-up by coordinates still finds it. */
  readonly hidesZip?: boolean
  readonly lat: number
  readonly lng: number
}

export interface Genus {
  readonly id: string
  readonly name: string
  readonly species: readonly { readonly slug: string; readonly name: string }[]
}

/** Anything that is read and written whole: settings, content, notices. */
export interface Loose {
  readonly id: string
  readonly [key: string]: unknown
}

/** Every kind of record and its form. An area adds its own lines. */
export interface Kinds {
  users: User
  listings: Listing
  orders: Order
  messages: Message
  reviews: Review
  shows: Show
  images: Image
  uploads: Upload
  mails: Mail
  tokens: Token
  tickets: Ticket
  cards: Card
  detailsTokens: DetailsToken
  /** Kept under a digest of their client secrets. */
  setupIntents: Loose
  intents: Intent
  links: Link
  pages: Page
  places: Place
  genuses: Genus
  settings: Loose
  maintenances: Loose
  updates: Loose
  events: Loose
}

export type Kind = keyof Kinds
