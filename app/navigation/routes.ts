import type { TxRole } from '../domain/orders/orderProcess.ts'
import type { AddressValue } from '../domain/place.ts'
import type { Plain } from '../domain/records/merge.ts'
import { flag, id, ids, money, number, oneOf, text } from '../domain/shape.ts'
import { settings } from '../settings.ts'
import type { FormRoute, Submission } from '../store/submissions.ts'
import { ours, type ParamsIn, search, stack, tabs } from './params.ts'

// Every route, and what it can be opened with: from within the app, and by links and notifications, which set whatever
// is not `ours`.

/** A search as links carry it: texts, or lists of texts. */
export type SearchFilters = Readonly<Plain>

const searching = { searchFilters: search }
const ofOrder = { bookingId: id }
const order = { ...ofOrder, canLetAReview: flag, hasJustBooked: flag }
const listingPage = {
  listingId: id,
  bookingId: id,
  isFromLiveSession: flag,
  isFromProfile: flag,
  isNested: flag,
  isBackFromAuction: flag,
  isJustCreated: flag,
  alreadyFetched: flag,
  canBuyOffer: flag,
  canBuyAuction: flag,
}
const checkout = {
  listingId: id,
  quantity: number,
  bookingId: id,
  isAuction: flag,
  dontSkipWithSavedAddress: flag,
}
const ofPurchase = { purchaseId: id }
const offer = {
  listingId: id,
  recipientId: id,
  price: money,
  isInitiated: flag,
  isInitiatedForAuction: flag,
  transitionRole: oneOf<TxRole>('customer', 'provider'),
}

/** What the card screens hand back: a saved card, or one just typed in. */
export interface ChosenCard {
  readonly id: string
  readonly card: Readonly<Plain>
  readonly paymentMethodId?: string
  readonly isUsingNewCard?: boolean
  readonly saveMyCardPaymentMethod?: boolean
}
const chooseCard = { setPaymentMethod: ours<(chosen: ChosenCard) => void>() }
const cards = { quickAdd: flag }
const newCard = { ...chooseCard, canSavePaymentMethod: flag, onSubmit: ours<() => void>() }
const selectCard = { ...chooseCard, cardPaymentMethodSelected: ours<ChosenCard | false>() }

export const myFeedRoutes = { MyFeed: searching, SearchListingsResults: searching, MyWishList: {} }
export const exploreRoutes = {
  Home: {},
  Checkout: checkout,
  CheckoutMessageStep: ofPurchase,
  CheckoutPaymentStep: { ...ofPurchase, message: text },
  SelectPaymentMethodCard: selectCard,
}
export const liveRoutes = { Live: {}, MyLives: {} }
const myListings = { dontOpenCreateListingModalByDefault: flag, listingIdToEdit: id, createNewListing: flag }
export const addTabRoutes = { Create: myListings }
export const messagesRoutes = { MyMessages: { defaultAs: oneOf('CUSTOMER', 'PROVIDER'), isNewSearch: flag } }
export const profileRoutes = {
  Menu: {},
  MyListings: myListings,
  MyBookings: {},
  PaymentMethod: cards,
  AddPaymentMethodCard: newCard,
  PaymentsAndWithdrawals: {},
  WithdrawalsMethods: {},
  MyWishList: {},
}

const mainTabs = {
  MyFeed: stack(myFeedRoutes),
  Explore: stack(exploreRoutes),
  Live: stack(liveRoutes),
  Add: stack(addTabRoutes),
  Messages: stack(messagesRoutes),
  Profile: stack(profileRoutes),
}

const byKey = { handedKey: ours<string>() }
const editorStep = { listingId: id }
export const editorRoutes = {
  QuickPay: {},
  MyQuickListings: { recentListingsIds: ids, cantGoBack: flag },
  /** Bills the batch that stands in the store. */
  QuickPayShippingStep: {},
  EditListingDetailsStep: editorStep,
  EditListingAddressStep: editorStep,
  EditListingOnlyStep: {
    /** Of one visit to the editor: two of them can lie on each other. */
    formId: id,
    listingId: id,
    isListingAuction: flag,
    isCopy: flag,
    copiedFromPublishedListing: flag,
    /** Shows no more of the form than this. */
    part: oneOf('details', 'photos', 'price', 'shipping'),
  },
  EditListingInformationStep: editorStep,
  EditListingPriceStep: editorStep,
  EditListingImagesStep: editorStep,
  EditListingPaymentStep: byKey,
  SelectIdentityDocument: { setStripeFileToken: ours<(id: string) => void>(), type: text },
}

export const mainRoutes = { Main: tabs(mainTabs) }

export const listingRoutes = {
  Listing: listingPage,
  ListingMap: { latitude: number, longitude: number },
  AskListingInformation: { listingId: id },
  Checkout: checkout,
  BidListing: { listingId: id },
  MakeListingOffer: offer,
  CheckoutShippingRatesStep: ofPurchase,
  CheckoutMessageStep: ofPurchase,
  CheckoutPaymentStep: { ...ofPurchase, message: text },
  SelectPaymentMethodCard: selectCard,
}
export const bookingRoutes = { Booking: order }

const live = { liveId: id }
export const rootRoutes = {
  Main: stack(mainRoutes),
  CreateListingStack: stack(editorRoutes),
  SignInModal: byKey,
  SignUpModal: { isFBSignUp: flag, isAppleSignUp: flag },
  CurateYourFeed: {},
  /** Opens at the plan that somebody was told of. */
  Membership: { plan: id },
  MembershipMySubscription: { isSubscriptionUpdate: flag },
  ProfileModal: { userId: id, username: id },
  SearchListingsResults: searching,
  SellersResults: {},
  ProfileUserListings: { userId: id },
  LivesByResourcesName: { title: text, resourceName: id, query: search, isReplay: flag },
  SearchListings: { isEditingSearch: flag, stepToGo: text, defaultSearchFilters: search },
  MyBookings: {},
  SearchListingsByText: { openCatalog: flag },
  DropOffMap: {},
  Listing: stack(listingRoutes),
  Booking: stack(bookingRoutes),
  AddReview: ofOrder,
  Dispute: ofOrder,
  StripeAccountNotVerified: { isLive: flag },
  LiveBetaNeedPermission: {},
  Information: { title: text, information: text },
  TermsOfServices: {},
  PrivacyPolicy: {},
  Reviews: { reviewsIds: ids, anchorId: number, left: flag },
  EditUserInfo: {},
  UpdateCurrentUserEmail: {},
  UpdateCurrentUserName: {},
  UpdateCurrentUserFavoriteBrands: {},
  UpdateCurrentUserPassword: {},
  LiveSession: {
    liveId: id,
    isHost: ours<boolean>(),
    shouldKeepPracticeMode: ours<boolean>(),
    openPhotoMode: ours<boolean>(),
  },
  ScheduleNewLive: {
    /** Of one form: whoever comes back to it goes on with the same show. */
    formId: id,
    listingId: id,
    isCopy: flag,
  },
  MyLives: {},
  EditLiveSession: live,
  LiveSessionWaiting: live,
  LiveSessionFinished: live,
  LiveListingModal: listingPage,
  UpdateLanguage: {},
  UpdateCurrentUserBio: {},
  SelectWithSearch: byKey,
  MultiSelectWithSearch: byKey,
  SelectLiveModerators: { liveId: id },
  Messenger: { txId: id, listingId: id, recipientId: id, asUserType: text },
  FAQ: {},
  PaymentMethod: cards,
  AddPaymentMethodCard: newCard,
  MakeListingOffer: offer,
  // Only for developers and tests.
  ...(settings.hasGallery && { Gallery: { section: text, photo: text, hasTalk: flag } }),
}

export type BookingPage = NonNullable<ParamsIn<typeof bookingRoutes>['Booking']>
export type ListingPage = ListingStackParams['Listing']
export type ListingStackParams = ParamsIn<typeof listingRoutes>
export type RootStackParams = ParamsIn<typeof rootRoutes>
export type MainTabsParams = ParamsIn<typeof mainTabs>

/** One row of a long list to choose from; the label is a text key or a plain text. */
export interface Choice<Key = string> {
  readonly key: Key
  readonly label: string
  readonly isWarning?: boolean
}
export interface MultiChoice {
  readonly id: string
  readonly item: string
}

/**
 * What screens are handed beside their params: functions and long lists, which a browser would write into the
 * address. `openWith` of the navigation service hands it over, and the route carries its key.
 */
export interface Handed {
  SelectWithSearch: {
    // oxlint-disable-next-line typescript/no-explicit-any -- whoever asks knows the keys of its own rows
    readonly items: readonly Choice<any>[]
    readonly selectedItemId?: unknown
    // oxlint-disable-next-line typescript/no-explicit-any -- the same
    readonly handleSetSelectedItem: (key: any, item: Choice<any>) => void
    readonly searchPlaceholder?: string
    readonly dontShowSearch?: boolean
    /** What was typed can be taken as a value of its own. */
    readonly canSetAsNewValue?: boolean
    /** What is chosen, for the header and screen readers. */
    readonly title?: string
  }
  MultiSelectWithSearch: {
    readonly items: readonly MultiChoice[]
    readonly selectedItemIds?: readonly string[]
    readonly handleSetSelectedItems: (ids: string[]) => void
    readonly searchPlaceholder?: string
    readonly title?: string
  }
  /** Not where a button says already what one signs in for. */
  SignInModal: {
    readonly reason: string
    /** What was pressed goes on once somebody is in; it is forgotten when they leave the page. */
    readonly goOn: () => void
  }
  /** What a seller without a payout account wants to publish: the form that holds it sends it, once there is one. */
  EditListingPaymentStep: {
    /** Tells what becomes of it, through `useSave`. */
    readonly form: FormRoute
    readonly shippingAddressFrom?: AddressValue
    readonly publish: () => void
    readonly onPublished: (save: Submission) => void
    readonly saveAndQuit: () => void
  }
}
/** The outer navigator's route wins where an inner one has a route of the same name. */
type Over<Outer, Inner> = Outer & Omit<Inner, keyof Outer>
type TabScreens = typeof myFeedRoutes &
  typeof exploreRoutes &
  typeof liveRoutes &
  typeof addTabRoutes &
  typeof messagesRoutes &
  typeof profileRoutes

/** Every route by its name alone. */
export type RouteParams = ParamsIn<
  Over<
    typeof rootRoutes,
    Over<typeof mainRoutes & typeof mainTabs, TabScreens & typeof editorRoutes & typeof listingRoutes>
  >
>
export type RouteName = keyof RouteParams

/** A screen that a link, a notification or start-up asks for. */
export interface RouteTarget {
  readonly screenNavigation: RouteName
  readonly navigationParams: Readonly<Plain>
}
