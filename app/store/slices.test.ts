import { readdirSync } from 'node:fs'
import { describe, expect, it } from 'vitest'
import { readRoomData } from '../domain/live/room.ts'
import type { Entities } from '../domain/records/records.ts'
import type { AnyCreator } from './actions.ts'
import * as app from './app.ts'
import * as bids from './buying/bids.ts'
import * as checkout from './buying/checkout.ts'
import * as offers from './buying/offers.ts'
import * as booking from './buying/pricePreview.ts'
import * as listings from './discovery/foundListings.ts'
import * as feed from './discovery/myFeed.ts'
import * as search from './discovery/search.ts'
import * as sellers from './discovery/sellers.ts'
import * as people from './discovery/people.ts'
import * as suggestions from './discovery/suggestions.ts'
import * as wishlist from './discovery/wishlist.ts'
import { updateRecords } from './entities.ts'
import * as listing from './listings/listing.ts'
import * as earlyAccess from './live/earlyAccess.ts'
import * as livePlants from './live/listings.ts'
import * as myLives from './live/myLives.ts'
import * as livePurchase from './live/purchase.ts'
import * as liveRoom from './live/room.ts'
import * as show from './live/session.ts'
import * as shows from './live/allShows.ts'
import * as liveShipping from './live/shipping.ts'
import * as ask from './messages/askListingInformation.ts'
import * as chat from './messages/conversation.ts'
import * as messages from './messages/inbox.ts'
import * as disputes from './orders/disputes.ts'
import * as myBookings from './orders/myBookings.ts'
import * as orderExport from './orders/orderExport.ts'
import * as orders from './orders/orders.ts'
import * as reviews from './orders/reviews.ts'
import type { RootState } from './root.ts'
import * as billing from './selling/billing.ts'
import * as invoices from './selling/invoices.ts'
import * as writes from './selling/listingWrites.ts'
import * as mine from './selling/myListings.ts'
import * as payout from './selling/payoutAccount.ts'
import * as editor from './selling/species.ts'
import * as session from './session.ts'
import type { FormRoute } from './submissions.ts'
import { after, applied, initialState as initial, type Action } from './testState.ts'
import { formTyped } from './typed.ts'
import * as me from './users/currentUser.ts'
import * as membership from './users/membership.ts'
import * as privacy from './users/privacyPolicy.ts'
import * as signIn from './users/signIn.ts'
import * as terms from './users/termsOfServices.ts'
import * as user from './users/user.ts'

const error = { message: 'no' }
const page = { isNewSearch: true, hasNextPage: true, endCursor: 2, totalItems: 9, filters: { genus: 'hoya' } }
const userPage = {
  listingsToView: ['l1'],
  numberOfItems: 1,
  reviewsIdsOfProvider: ['r1'],
  reviewsIdsOfCustomer: ['r2'],
  hasNextPage: true,
  listingsEndCursor: 2,
}
const rates = { rates: [{ object_id: 'ups', amount: 9 }], isDomesticShipping: true, ownShipping: false }
const money = { amount: 100, currency: 'USD' }
const payee = {
  accountNumber: '1',
  currency: 'USD',
  country: 'US',
  stripeAccountIndividualInfo: { isCompany: false, address: {} },
}
const bid = bids.placeBid(money, 'l1', 'u1')
const offer = offers.placeOffer({
  offerAmount: money,
  message: 'Hi',
  listingId: 'l1',
  senderId: 'u1',
  recipientId: 'u2',
  transitionRole: 'customer',
  isInitiated: false,
  isInitiatedForAuction: false,
})
const dispute = disputes.disputeOrder('b1', 'Dry')
const review = reviews.sendReview({
  bookingId: 'b1',
  role: 'customer',
  reviewRating: 5,
  reviewContent: 'Lush',
  media: {},
})
const question = ask.sendMessageForListingInformation('l1', 'Hi')
const editing: FormRoute = ['EditListingOnlyStep', { formId: 'f1' }]
const listed = { formId: 'f1', values: { title: 'Hoya' } }
const create = writes.createListing(listed, editing)
const draft = writes.createDraftListing(listed, editing)
const change = writes.updateListing('l1', listed, editing)
const invoice = { id: 'i1', groupId: 'Ann', lines: [], hasFullFeesForSeller: false }
const bill = billing.publishQuickListing({ invoice, values: {} })
const profile = user.updateUser({ form: ['EditUserInfo'] })

const hosting: FormRoute = ['EditLiveSession', { liveId: 'v1', formId: 'f1' }]
const plan = show.publishLive(listed, hosting)
const replan = show.updateLiveSession('v1', listed, hosting)
const moderate = show.updateLiveModerators('v1', { removed: ['u2'] }, hosting)
const plant = { formId: 'f1', values: { title: 'Hoya', quantity: 1, publicData: {} } }
const addPlant = livePlants.publishLiveListing('v1', plant, hosting)
const editPlant = livePlants.updateLiveListing('v1', 'l1', plant, hosting)

const liveData = { data: readRoomData({ note: 'Hello' }), soldListings: [{ listingId: 'l1' }], askedAt: 1 }

/** Every request that shows as loading, with all the ways it can end. */
const operations: [request: Action, ...outcomes: Action[]][] = [
  [app.updateLang('fr'), app.langUpdated('fr'), app.langUpdateFailed()],
  [app.checkVersionUpdate(), app.versionChecked(false), app.versionCheckFailed(error)],
  [question, ask.enquirySent(question), ask.enquiryFailed(error, question)],
  [orders.fetchBooking('b1'), orders.bookingLoaded('b1', { liveTitle: 'Friday' }), orders.bookingFailed('b1', error)],
  ...[orders.shipOrder('b1'), orders.acceptAuctionOffer('b1'), orders.receiveOrder('b1')].map(
    (request): [Action, ...Action[]] => [
      request,
      orders.bookingMutated('b1'),
      orders.bookingMutationFailed('b1', error),
    ],
  ),
  ...[orders.printLabel('b1'), orders.requestLiveLabel('b1', 'v1')].map((request): [Action, ...Action[]] => [
    request,
    orders.labelPrinted('b1'),
    orders.labelFailed('b1', error),
  ]),
  [liveRoom.retrieveLiveData('v1'), liveRoom.liveDataLoaded('v1', liveData), liveRoom.liveDataFailed('v1')],
  [
    liveShipping.fetchUserShippingRates('v1', 'u1'),
    liveShipping.userShippingRatesLoaded('v1', rates, { shippingAddressTo: { city: 'Miami' } }),
    liveShipping.userShippingRatesFailed('v1', error),
  ],
  [
    livePurchase.payListing({ liveId: 'v1', listingId: 'l1', total: 100, isKlarnaPayment: true }),
    livePurchase.listingPaid('v1'),
    livePurchase.payListingFailed('v1', error),
  ],
  [
    livePlants.getLiveListings('v1'),
    livePlants.liveListingsLoaded('v1', ['l1']),
    livePlants.liveListingsFailed('v1', error),
  ],
  [addPlant, livePlants.liveListingPublished(addPlant, 'l1'), livePlants.liveListingPublishFailed(error, addPlant)],
  [editPlant, livePlants.liveListingUpdated(editPlant, 'l1'), livePlants.liveListingUpdateFailed(error, editPlant)],
  [plan, show.livePublished(plan, 'v1'), show.livePublishFailed(error, plan)],
  ...[replan, moderate].map((request): [Action, ...Action[]] => [
    request,
    show.liveSessionUpdated(request, 'v1'),
    show.liveSessionUpdateFailed(error, request),
  ]),
  [
    earlyAccess.askBetaLiveEarlyAccess(),
    earlyAccess.earlyAccessAsked(),
    earlyAccess.earlyAccessFailed(error),
    earlyAccess.resetAskBetaLiveEarlyAccess(),
  ],
  [dispute, disputes.orderDisputed(dispute), disputes.disputeFailed(error, dispute)],
  [bid, bids.bidPlaced(bid), bids.bidFailed(error, bid)],
  [offer, offers.offerPlaced(offer), offers.offerFailed(error, offer)],
  [orders.acceptOffer('b1', money), orders.offerAccepted('b1'), orders.offerAcceptanceFailed('b1', error)],
  [booking.fetchLineItems('l1'), booking.lineItemsLoaded({ lineItems: [] }), booking.lineItemsFailed(error)],
  [
    checkout.fetchShippingRates({ listingId: 'l1', bookingId: 'b0' }),
    checkout.shippingRatesLoaded('b0', rates),
    checkout.shippingRatesFailed('b0', error),
  ],
  [
    checkout.refreshShippingRates('l1', { listingId: 'l1' }),
    checkout.shippingRatesLoaded('l1', rates),
    checkout.shippingRatesFailed('l1', error),
  ],
  [
    checkout.chooseRate('l1', 'ups'),
    checkout.rateChosen('l1', { rateId: 'ups' }),
    checkout.rateChoiceFailed('l1', error),
  ],
  [
    checkout.previewOrder('l1'),
    checkout.orderPreviewed('l1', { _id: 'b1', attributes: {} }),
    checkout.previewFailed('l1', error),
  ],
  [checkout.payOrder('l1', { isInFour: true }), checkout.orderPaid('l1', 'b1'), checkout.paymentFailed('l1', error)],
  [
    checkout.verifyDiscountCode('l1', 'LEAF'),
    checkout.discountCodeVerified('l1', { percentage: 5, code: 'LEAF' }),
    checkout.discountCodeFailed('l1', {}),
    checkout.resetDiscountCode('l1'),
  ],
  [
    me.getCurrentUser(),
    me.currentUserLoaded({ numberOfListingsPublished: 3, numberOfReviews: 4 }),
    me.currentUserFailed(error),
  ],
  ...[me.updateMyEmail('a@b.c', 'x'), me.updateMyUserName('ann'), me.updateMyPassword('y', 'x')].map(
    (request): [Action, ...Action[]] => [
      request,
      me.currentUserUpdated(request),
      me.currentUserUpdateFailed(error, request),
    ],
  ),
  ...[me.attachPaymentMethod('card'), me.detachPaymentMethod('card')].map((request): [Action, ...Action[]] => [
    request,
    me.attachPaymentMethod.match(request) ? me.paymentMethodAttached(request) : me.paymentMethodDetached(request),
    me.paymentMethodFailed(error, request),
  ]),
  [payout.createStripeAccountMaybe(payee), payout.stripeAccountCreated(), payout.stripeAccountCreationFailed(error)],
  [payout.updateStripeAccount(payee), payout.stripeAccountUpdated(), payout.stripeAccountUpdateFailed(error)],
  [payout.fetchStripeAccountLink(), payout.stripeAccountLinkLoaded('https://s'), payout.stripeAccountLinkFailed(error)],
  [me.followUser('u1', true), me.userFollowed('u1', true), me.followFailed(error, 'u1', true)],
  [editor.getSpeciesByGenus('hoya'), editor.speciesLoaded([{ id: 'k', item: 'Kerrii' }]), editor.speciesFailed()],
  [listing.fetchListing('l1'), listing.listingLoaded('l1'), listing.listingFailed(error, 'l1')],
  [listing.refreshRequested('l1', false, false), listing.listingLoaded('l1'), listing.listingFailed(error, 'l1')],
  [create, writes.listingCreated(create, 'l1'), writes.listingCreationFailed(error, create)],
  [draft, writes.listingCreated(draft, 'l1'), writes.listingCreationFailed(error, draft)],
  [change, writes.listingUpdated(change, 'l1'), writes.listingUpdateFailed(error, change)],
  [bill, billing.quickListingPublished(bill, 'l1'), billing.quickListingPublishFailed(error, bill)],
  ...[writes.closeListing('l1'), writes.openListing('l1'), writes.closeDraftListing('l1')].map(
    (request): [Action, ...Action[]] => [request, writes.listingMoved('l1'), writes.listingMoveFailed(error, request)],
  ),
  [
    search.fetchListings('s1', { isNewSearch: true }),
    search.listingsLoaded('s1', { ...page, listingsToView: ['l1', 'l2'], usersToView: ['u1'] }),
    search.listingsFailed('s1', error),
  ],
  [
    search.fetchListings('s1'),
    search.listingsLoaded('s1', { ...page, isNewSearch: false, listingsToView: ['l3'], usersToView: ['u2'] }),
    search.listingsFailed('s1', error),
  ],
  [
    invoices.fetchQuickListings(),
    invoices.quickListingsLoaded({ ...page, listingsToView: ['l1'], beingPaid: [] }),
    invoices.quickListingsFailed(error),
  ],
  [
    listings.fetchResourceListings('trendingListings'),
    listings.resourceListingsLoaded('trendingListings', ['l1'], page),
    listings.resourceListingsFailed('trendingListings', error),
  ],
  [
    membership.fetchMembershipCheckoutSession('starterPlan', true),
    membership.checkoutSessionLoaded('https://c'),
    membership.checkoutSessionFailed({}),
    membership.initMembershipCheckoutSession(),
  ],
  [
    membership.fetchMembershipPortalSession(),
    membership.portalSessionLoaded('https://p'),
    membership.portalSessionFailed({}),
  ],
  [
    messages.fetchMyMessages('customer'),
    messages.myMessagesLoaded('customer', { ...page, messagesToView: ['b1'] }),
    messages.myMessagesFailed('customer', error),
  ],
  [chat.fetchConversation('b1'), chat.conversationLoaded('b1', true), chat.conversationFailed('b1', error)],
  [chat.fetchOlderMessages('b1'), chat.olderMessagesLoaded('b1', true), chat.olderMessagesFailed('b1', error)],
  [
    myBookings.fetchMyBookings('customer'),
    myBookings.myBookingsLoaded('customer', { ...page, bookingsToView: ['b1'] }),
    myBookings.myBookingsFailed('customer', error),
  ],
  [
    orderExport.exportMyBookings({ readyToShipOnly: true, date: null, rangeLabel: 'All time' }),
    orderExport.bookingsExported(),
    orderExport.exportFailed(error),
    orderExport.resetExports(),
  ],
  [
    feed.fetchMyFeed(),
    feed.myFeedLoaded({ ...page, listingsToView: ['l1'], newListings: [], newestSince: '' }),
    feed.myFeedFailed(error),
  ],
  [mine.fetchMyListings(), mine.myListingsLoaded({ ...page, listingsToView: ['l1'] }), mine.myListingsFailed(error)],
  [shows.fetchShows('v', {}), shows.showsLoaded('v', { ...page, livesToView: ['v1'] }), shows.showsFailed('v', error)],
  [myLives.fetchMyLives(), myLives.myLivesLoaded({ ...page, livesToView: ['v1'] }), myLives.myLivesFailed(error)],
  [
    privacy.fetchPrivacyPolicy(),
    privacy.privacyPolicyLoaded({ title: 'P', content: 'p' }),
    privacy.privacyPolicyFailed(error),
  ],
  [review, reviews.reviewSent(review), reviews.reviewFailed(error, review)],
  [
    sellers.fetchSellers(),
    sellers.sellersLoaded({ ...page, usersToView: ['u1'] }),
    sellers.sellersFailed(error),
    sellers.sellersSkipped(),
  ],
  [signIn.initAuthentication({ email: 'a@b.c', password: 'x' }), session.authSucceeded(), signIn.authFailed({ error })],
  [
    signIn.initAuthenticationWithFacebook({ access_token: 't' }),
    session.authSucceeded(),
    signIn.authFailed({ fbError: error }),
    signIn.facebookDataRetrieved({ email: '', firstName: '', lastName: '' }, 't'),
  ],
  [
    signIn.initAuthenticationWithAppleSignIn({ email: '', firstName: '', lastName: '', userId: '', idpToken: '' }),
    session.authSucceeded(),
    signIn.authFailed({ fbError: error }),
    signIn.appleDataRetrieved({ email: '', firstName: '', lastName: '', userId: '', emailVerified: true }, 't'),
  ],
  [
    terms.fetchTermsOfServices(),
    terms.termsOfServicesLoaded({ title: 'T', content: 't' }),
    terms.termsOfServicesFailed(error),
  ],
  [user.fetchUser('u1'), user.userLoaded({ ...userPage, userId: 'u1' }), user.userFailed(error, { id: 'u1' })],
  [
    user.fetchUser(null, 'ann'),
    user.userLoaded({ ...userPage, userId: 'u1', username: 'ann' }),
    user.userFailed(error, { username: 'ann' }),
  ],
  [
    user.fetchUserListings({ userId: 'u1' }),
    user.userListingsLoaded({ ...userPage, userId: 'u1', listingsToView: ['l2'] }),
    user.userListingsFailed(error, 'u1'),
    user.userListingsKept('u1'),
  ],
  [user.createUser({} as never), user.userCreated(), user.userCreationFailed({ error })],
  [user.createUserWithFB({} as never), user.userCreated(), user.userCreationFailed({ fbError: error })],
  [user.createUserWithApple({} as never), user.userCreated(), user.userCreationFailed({ appleError: error })],
  [user.generateUserTmpCode('a@b.c'), user.tmpCodeSent(), user.tmpCodeFailed(error)],
  [profile, user.userUpdated(profile), user.userUpdateFailed(error, profile)],
  [people.findPeople('h'), people.peopleFound([]), people.peopleSearchFailed(error)],
  [suggestions.fetchSuggestions('h'), suggestions.suggestionsLoaded([], 'h'), suggestions.suggestionsFailed(error)],
  [wishlist.fetchMyWishlist(), wishlist.wishlistLoaded(['l1']), wishlist.wishlistFailed(error)],
  [
    wishlist.updateMyWishlist('l1', true),
    wishlist.wishlistUpdated(['l1'], { l1: true }),
    wishlist.wishlistUpdateFailed(error, { l1: true }),
  ],
]

/** Paths of everything in the state that passes the test. */
const find = (value: unknown, test: (value: unknown) => boolean, path = ''): string[] => [
  ...(test(value) ? [path] : []),
  ...(value && typeof value === 'object'
    ? Object.entries(value).flatMap(([key, inner]) => find(inner, test, `${path}/${key}`))
    : []),
]
const textsOf = (value: unknown): string[] => {
  if (typeof value === 'string') return [value]
  return value && typeof value === 'object' ? Object.values(value).flatMap(textsOf) : []
}
const isTrue = (value: unknown) => value === true
const lists = (state: RootState) => find(state, value => Array.isArray(value) && value.length > 0)
const raisedBy = (request: Action) => {
  const before = find(initial, isTrue)
  // What was asked for may be kept; it says nothing of loading.
  return find(after(request), isTrue).filter(path => !before.includes(path) && !path.includes('/request/'))
}
const isSuccess = ({ type }: Action) => /(SUCCESS|SUCCEEDED|RETRIEVED|DATA)$/.test(type)
/** Everything that can be loaded has been. */
const full = after(...operations.flatMap(([, success]) => (success ? [success] : [])))

describe('operations', () => {
  it.each(operations.map(([request, ...outcomes]) => [request.type, request, outcomes] as const))(
    '%s: every outcome ends the loading state; a success keeps what it brings, any other empties no list',
    (_, request, outcomes) => {
      const raised = raisedBy(request)
      expect(raised).not.toEqual([])
      for (const outcome of outcomes) {
        const ended = after(request, outcome)
        const stuck = find(ended, isTrue).filter(path => raised.includes(path))
        const lost = isSuccess(outcome)
          ? textsOf({ ...outcome, type: null, followedId: null, request: null }).filter(
              text => !JSON.stringify(ended).includes(`"${text}"`),
            )
          : lists(full).filter(path => !lists(applied(full, outcome)).includes(path))
        expect({ outcome: outcome.type, stuck, lost }).toEqual({ outcome: outcome.type, stuck: [], lost: [] })
      }
    },
  )

  it('are all in the table above', async () => {
    const known = new Set(operations.map(([request]) => request.type))
    const files = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' })
    const modules = await Promise.all(files.filter(file => /^[\w/]+\.ts$/.test(file)).map(file => import(`./${file}`)))
    const creators = modules.flatMap(module => Object.values(module)).filter(made => (made as AnyCreator)?.type)
    const requests = (creators as AnyCreator[]).filter(({ type }) => /REQUEST(ED)?$/.test(type))
    expect(requests.length).toBeGreaterThan(50)
    const missing = requests.filter(create => !known.has(create.type) && raisedBy(create({}, {}, {}, {})).length > 0)
    expect(missing.map(({ type }) => type)).toEqual([])
  })
})

describe('log-out', () => {
  it('leaves the app, public pages and the strips of the home page, and nothing else', () => {
    const { user, listingsScreen, allShows, App, TermsOfServicesScreen, PrivacyPolicyScreen } = full
    expect(
      applied(full, formTyped('u1', ['AddReview'], { values: {}, touched: [] }), session.deleteToken(false, 'u1')),
    ).toEqual({
      ...initial,
      App,
      allShows,
      TermsOfServicesScreen,
      PrivacyPolicyScreen,
      SignInScreen: { ...initial.SignInScreen, token: null },
      user: { ...initial.user, pages: user.pages, idsByUsername: user.idsByUsername },
      listingsScreen: {
        ...initial.listingsScreen,
        listingsByResource: listingsScreen.listingsByResource,
        listingsByResourceMeta: listingsScreen.listingsByResourceMeta,
      },
    })
    expect(user.pages.u1?.reviewsIdsOfProvider).toEqual(['r1'])
    expect(listingsScreen.listingsByResource).toEqual({ trendingListings: ['l1'] })
  })

  it("forgets the person's own records and drafts, and keeps what everybody may see", () => {
    const record = (_id: string, more: object = {}) => ({ [_id]: { _id, ...more } }) as Record<string, never>
    const known = {
      listings: { ...record('l1', { state: 'published' }), ...record('l2') },
      users: record('u1'),
      reviews: record('r1'),
    }
    const records: Entities = {
      ...known,
      listings: {
        ...known.listings,
        ...record('l2', { privateData: { shippingAddressFrom: { city: 'Miami' } } }),
        ...record('l3', { state: 'draft' }),
      },
      bookings: record('b1'),
      conversations: record('b1'),
      myUser: { id: 'u1', email: 'a@b.c' },
    }
    const signedIn = after(updateRecords(Object.fromEntries(Object.entries(records).map(([k, v]) => [k, () => v]))))
    expect(signedIn.entities).toEqual(records)
    expect(applied(signedIn, session.deleteToken()).entities).toEqual({ ...initial.entities, ...known })
  })
})
