// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { controlOf } from '../../services/controlOf.ts'
import { home } from '../../services/shopper.ts'
import { createClient } from '../../services/testing.ts'
import { testServer } from '../../services/testServer.ts'
import { getAuthorInfo } from '../domain/listings/listingAuthor.ts'
import { getListingCard } from '../domain/listings/listingCard.ts'
import { getPlantFacts } from '../domain/listings/plantFacts.ts'
import { getOrderActions, getParcel } from '../domain/orders/orderActions.ts'
import { getCurrentBookingStateProps, getOrderedIds } from '../domain/orders/orderState.ts'
import { getTimeline } from '../domain/orders/orderTimeline.ts'
import { priceBreakdown } from '../domain/orders/priceBreakdown.ts'
import { formatReviewContent } from '../domain/orders/reviewText.ts'
import { plainData } from '../domain/plainData.ts'
import type { Booking, Data, Entities, Listing, Message, Review, User } from '../domain/records/records.ts'
import { getSellerRating } from '../domain/users/sellerRating.ts'
import { settings } from '../settings.ts'
import { addCard } from './buying/cards.ts'
import { queryCoupon } from './buying/coupon.ts'
import { findNegotiation, type Negotiation } from './buying/offers.ts'
import { previewOffer } from './buying/pricePreview.ts'
import { findBegunOrders } from './buying/purchase.ts'
import { queryShippingRates } from './buying/shippingRates.ts'
import { findNewest } from './discovery/myFeed.ts'
import { findPeopleNamed } from './discovery/people.ts'
import { querySuggestions } from './discovery/search.ts'
import { fetchPublicListing } from './listings/listing.ts'
import { fetchMyInvoices, fetchOwnListings, fetchPlantsBeside } from './listings/listings.ts'
import { getLiveData } from './live/liveService.ts'
import { queryHostRates } from './live/shippingRates.ts'
import { createMarketplaceClient, type MarketplaceClient } from './marketplace.ts'
import { findEnquiry, openEnquiry } from './messages/askListingInformation.ts'
import { queryFetchConversation, querySendMessage } from './messages/conversation.ts'
import { readOrder } from './orders/orders.ts'
import { fetchReviewsRequest } from './orders/reviews.ts'
import type { QueryConfig } from './query.ts'
import { findBilledLines, findOwnListings, updateListing, writeStock } from './selling/listingWrites.ts'
import type { Token, TokenStore } from './tokenStore.ts'
import { countReviews } from './users/counts.ts'
import { fetchMyFollowed, fetchMyNews, fetchMyUser, queryMyStripeAccount } from './users/currentUser.ts'
import { fetchUserRecord, findUserId } from './users/user.ts'

interface Session {
  readonly client: MarketplaceClient
  readonly token: Token
}
interface Here {
  readonly buyer: Session
  readonly seller: Session
  readonly negotiation: Negotiation
  readonly ids: Readonly<Record<'users' | 'listings' | 'orders' | 'shows', Readonly<Record<string, string>>>>
}

/** A request for each way in which answers are read; a new one is one more line. */
const requests: Readonly<Record<string, (here: Here) => QueryConfig<unknown>>> = {
  'a plant': ({ buyer, ids }) => fetchPublicListing(buyer.client, ids.listings['pink-princess']!),
  'plants like it': ({ buyer, ids }) => fetchPlantsBeside(buyer.client, ids.listings['pink-princess']!, {}),
  'own plants': ({ seller }) => fetchOwnListings(seller.client, 1),
  'a change of a plant': ({ seller, ids }) => updateListing(seller.client, ids.listings['pink-princess']!, {}),
  'the stock of a plant': ({ seller, ids }) =>
    writeStock(seller.client, ids.listings['pink-princess']!, { oldTotal: 3, newTotal: 3 }),
  'a plant among the own': ({ seller }) => findOwnListings(seller.client, ({ privateData }) => !privateData?.formId),
  'lines that were billed': ({ seller }) => findBilledLines(seller.client),
  invoices: ({ seller }) => fetchMyInvoices(seller.token, 1),
  'a person': ({ buyer, ids }) => fetchUserRecord(buyer.client, ids.users.rowan!),
  oneself: ({ buyer }) => fetchMyUser(buyer.client),
  'what is new for oneself': ({ buyer }) => fetchMyNews(buyer.client),
  'a saved card': ({ buyer }) => addCard(buyer.client, 'pm_iris'),
  'the payout account': ({ seller }) => queryMyStripeAccount(() => seller.client.stripeAccount.fetch({})),
  'who is followed': ({ buyer }) => fetchMyFollowed(buyer.token),
  'who has a name': () => findUserId('rowan'),
  reviews: ({ buyer, ids }) => fetchReviewsRequest(buyer.client, { subject_id: ids.users.rowan! }),
  'how many reviews': ({ buyer, ids }) => countReviews(buyer.client, ids.users.rowan!),
  'a question': ({ buyer, ids }) => openEnquiry(buyer.client, ids.listings['pink-princess']!),
  'a question asked before': ({ buyer, ids }) => findEnquiry(buyer.client, ids.listings['pink-princess']!),
  'what was begun to pay': ({ buyer }) => findBegunOrders(buyer.client),
  'an order': ({ buyer, ids }) => readOrder(buyer.client, Object.values(ids.orders)[0]!),
  'how a plant is sent': ({ buyer, ids }) =>
    queryShippingRates(
      { listingId: ids.listings.single!, addressTo: home, quantity: 1, customerMembership: 'freePlan' },
      buyer.token,
    ),
  'how a host sends plants': ({ buyer, ids }) =>
    queryHostRates({ userId: ids.users.holly!, addressTo: home, customerMembership: 'freePlan' }, buyer.token),
  'a negotiation': ({ buyer, negotiation }) => findNegotiation(buyer.client, negotiation),
  'the price of an offer': ({ buyer, ids }) =>
    previewOffer({ listingId: ids.listings['pink-princess']!, amount: 40 }, buyer.token),
  'a conversation': ({ buyer, ids }) => queryFetchConversation(buyer.client, ids.orders['order-photo']!),
  'a message': ({ buyer, ids }) => querySendMessage(buyer.client, Object.values(ids.orders)[0]!, 'Has it roots?'),
  'a coupon': ({ buyer }) => queryCoupon('SPRING', buyer.token),
  'what was found': () => findNewest([], '2020-01-01'),
  'what latecomers to a show find': ({ ids }) => getLiveData(ids.shows['show-on-air']!, ids.users.iris),
  suggestions: () => querySuggestions('monstera'),
  'people to name': () => findPeopleNamed('ro'),
}

/** What screens work out of the records. */
const drawn = {
  listings: (listing: Listing) => [getListingCard(listing), getPlantFacts(listing), getAuthorInfo(listing)],
  users: (user: User) => [getSellerRating(user), user._id.length],
  reviews: ({ content }: Review) => [formatReviewContent(content, settings), content.length],
  bookings: (order: Booking) => [
    ...(['customer', 'provider'] as const).map(role => [
      getCurrentBookingStateProps(order, role, 0),
      getTimeline(order, role),
      getOrderActions(order, role, 0),
      priceBreakdown(order, role, ''),
    ]),
    getParcel(order),
    getOrderedIds(order),
  ],
  conversations: (messages: readonly Message[]) => messages.map(({ text, user }) => text.length + user._id.length),
}

/** People fill these as they like. */
const free = ['publicData', 'protectedData']
const odd = [5, 'constructor', [5], { a: { b: 5 } }]

type Place = readonly string[]

/** Where an answer says something, beside which record it speaks of; of like ones in a list, the last speaks for all. */
function placesIn(value: unknown, at: Place = []): Place[] {
  if (typeof value !== 'object' || value === null || value instanceof Date) return [at]
  const entries = Object.entries(value)
  const kinds = new Map(entries.map(entry => [Array.isArray(value) ? Object(entry[1]).type : entry[0], entry]))
  const told = [...kinds].flatMap(([kind, entry]) => (['id', 'type', 'uuid'].includes(kind) ? [] : [entry]))
  return [at, ...told.flatMap(([key, inner]) => placesIn(inner, [...at, key]))]
}

const valueAt = (value: unknown, place: Place) => place.reduce((now, key) => (now as Data)[key], value)
const withValue = (now: unknown, [key, ...rest]: Place, value: unknown): unknown => {
  if (key === undefined) return value
  const copy = (Array.isArray(now) ? [...now] : { ...(now as object) }) as Data
  copy[key] = withValue(copy[key], rest, value)
  return copy
}

const server = testServer()
let here: Here

beforeEach(async () => {
  Object.assign(settings, {
    webBaseUrl: server.url,
    marketplaceApiBaseUrl: `${server.url}/services/marketplace`,
    searchHost: `${server.url}/services/search`,
    liveServiceBaseUrl: `${server.url}/services/live`,
  })
  const open = async (name: string): Promise<Session> => {
    const { session, signIn } = createClient(server.url)
    await signIn(name)
    const token = { ...session.token } as Token
    return { client: createMarketplaceClient({ getToken: async () => token } as TokenStore), token }
  }
  const services = controlOf(server.url)
  const ids = await services.names()
  const { listingId } = (await services.data('orders')).find(({ id }) => id === ids.orders['order-negotiation'])!
  const negotiation = { listingId, myId: ids.users.iris!, partnerId: ids.users.fern!, role: 'customer' } as const
  here = { buyer: await open('iris'), seller: await open('rowan'), ids, negotiation }
})

test.each(Object.entries(requests))('%s: whatever the answer lacks, its records are sound', async (_, make) => {
  const { call, transform, update } = make(here)
  const { data: answer } = await call()
  expect(answer).toStrictEqual(plainData(answer))
  const read = (told: unknown) => {
    const records = transform(plainData(told)) as Partial<Entities>
    for (const kind of Object.keys(update) as (keyof typeof drawn)[]) {
      const merge = (update as Record<string, (now: object, next: unknown) => object>)[kind]!
      for (const record of Object.values(merge({}, records[kind]))) drawn[kind]?.(record)
    }
  }
  read(answer)
  const isSpoilt = (place: Place, value: unknown) => {
    try {
      read(withValue(answer, place, value))
      return false
    } catch {
      return true
    }
  }
  const places = placesIn(answer)
  const texts = places.filter(place => typeof valueAt(answer, place) === 'string')
  // An answer without the one record that it is about is a failure.
  const parts = places.filter(place => place.length > 1 || Array.isArray(valueAt(answer, place)))
  const written = places.filter(place => place.some(name => free.includes(name)))
  expect({
    odd: written.filter(place => odd.some(value => isSpoilt(place, value))).map(String),
    empty: texts.filter(place => isSpoilt(place, '')).map(String),
    missing: parts.filter(place => isSpoilt(place, null)).map(String),
  }).toEqual({ odd: [], empty: [], missing: [] })
})
