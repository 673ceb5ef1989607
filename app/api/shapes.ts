import { listingShape } from '../domain/records/listingData.ts'
import { orderShape } from '../domain/records/orderData.ts'
import { profileShape } from '../domain/records/userData.ts'
import { money, needed, number, oneOf, record, type Shape, text, trusted } from '../domain/shape.ts'
import type { Attributes, Kind, Resource } from './resources.ts'

type Told<K extends Kind> = Partial<Attributes[K]>

/**
 * What the app takes of each kind of resource. People write their data objects as they like, also past the app: what
 * it could not draw must not get in.
 */
export const shapes: { readonly [K in Kind]: Shape<Told<K>> } = {
  listing: record<Told<'listing'>>({
    title: text,
    description: text,
    price: money,
    geolocation: record({ lat: needed(number), lng: needed(number) }),
    state: trusted(),
    deleted: trusted(),
    createdAt: trusted(),
    publicData: listingShape,
    metadata: trusted(),
    protectedData: trusted(),
    privateData: trusted(),
  }),
  user: record<Told<'user'>>({
    createdAt: trusted(),
    email: trusted(),
    emailVerified: trusted(),
    stripeConnected: trusted(),
    banned: trusted(),
    deleted: trusted(),
    identityProviders: trusted(),
    profile: record<Attributes['user']['profile']>({
      firstName: text,
      lastName: text,
      displayName: text,
      abbreviatedName: text,
      bio: text,
      publicData: profileShape,
      protectedData: trusted(),
      privateData: trusted(),
      metadata: trusted(),
    }),
  }),
  transaction: record<Told<'transaction'>>({
    lastTransition: trusted(),
    lastTransitionedAt: trusted(),
    transitions: trusted(),
    lineItems: trusted(),
    payinTotal: trusted(),
    payoutTotal: trusted(),
    protectedData: orderShape,
    metadata: trusted(),
  }),
  review: record<Told<'review'>>({
    type: oneOf('ofProvider', 'ofCustomer'),
    rating: number,
    content: text,
    createdAt: trusted(),
  }),
  message: record<Told<'message'>>({ content: text, createdAt: trusted() }),
  image: trusted(),
  stock: trusted(),
  stripeAccount: trusted(),
  stripeAccountLink: trusted(),
  stripeCustomer: trusted(),
  stripePaymentMethod: trusted(),
}

const own: Readonly<Record<string, Kind>> = { ownListing: 'listing', currentUser: 'user' }
/** The marketplace has names of its own for what somebody sees of themselves. */
export const kindOf = ({ type }: Pick<Resource, 'type'>) => own[type] ?? (type as Kind)
