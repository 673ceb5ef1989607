import type { NavigatorScreenParams } from '@react-navigation/native'
import type { Money } from '../domain/money.ts'
import type { TxRole } from '../domain/orderProcess.ts'

/** Every route and what it may be opened with. All params are optional: links and notifications give few of them. */
type None = undefined | Record<string, never>
type Any<Params> = Partial<Params> | undefined

/** A search as links carry it: texts, or lists of texts. */
export type SearchFilters = Readonly<Record<string, unknown>>
type Search = Any<{ searchFilters: SearchFilters }>
type Order = Any<{ bookingId: string; canLetAReview: boolean; hasJustBooked: boolean }>

export type ListingPage = Any<{
  listingId: string
  bookingId: string
  isFromLiveSession: boolean
  isFromProfile: boolean
  isNested: boolean
  isBackFromAuction: boolean
  isJustCreated: boolean
  alreadyFetched: boolean
  canBuyOffer: boolean
  canBuyAuction: boolean
}>
type Checkout = Any<{
  listingId: string
  authorId: string
  quantity: number
  bookingId: string | null
  isOffer: boolean
  isAuction: boolean
  dontSkipWithSavedAddress: boolean
}>
type Offer = Any<{
  listingId: string
  recipientId: string
  price: Money
  isInitiated: boolean
  isInitiatedForAuction: boolean
  transitionRole: TxRole
}>

/** What the card screens hand back: a saved card, or one just typed in. */
export interface ChosenCard {
  readonly id: string
  readonly card: Readonly<Record<string, unknown>>
  readonly paymentMethodId?: string
  readonly isUsingNewCard?: boolean
  readonly saveMyCardPaymentMethod?: boolean
}
type ChooseCard = { setPaymentMethod: (chosen: ChosenCard) => void }
type Cards = Any<ChooseCard & { quickAdd: boolean }>
type NewCard = Any<ChooseCard & { canSavePaymentMethod: boolean; onSubmit: () => void }>
type SelectCard = Any<ChooseCard & { cardPaymentMethodSelected: ChosenCard | false }>

export type MyFeedStackParams = { MyFeed: Search; SearchListingsResults: Search; MyWishList: None }
export type ExploreStackParams = {
  Home: None
  Checkout: Checkout
  CheckoutMessageStep: None
  CheckoutPaymentStep: Any<{ message: string }>
  SelectPaymentMethodCard: SelectCard
}
export type LiveStackParams = { Live: None; MyLives: None }
type MyListings = Any<{
  dontOpenCreateListingModalByDefault: boolean
  listingIdToEdit: string
  createNewListing: boolean
}>
export type AddTabStackParams = { Create: MyListings }
export type MessagesTabStackParams = { MyMessages: Any<{ defaultAs: 'CUSTOMER' | 'PROVIDER'; isNewSearch: boolean }> }
export type ProfileStackParams = {
  Menu: None
  MyListings: MyListings
  MyBookings: None
  PaymentMethod: Cards
  AddPaymentMethodCard: NewCard
  PaymentsAndWithdrawals: Any<{ listingId: string; isAuction: boolean }>
  WithdrawalsMethods: None
  MyWishList: None
}

export type MainTabsParams = {
  MyFeed: NavigatorScreenParams<MyFeedStackParams> | None
  Explore: NavigatorScreenParams<ExploreStackParams> | None
  Live: NavigatorScreenParams<LiveStackParams> | None
  Add: NavigatorScreenParams<AddTabStackParams> | None
  Messages: NavigatorScreenParams<MessagesTabStackParams> | None
  Profile: NavigatorScreenParams<ProfileStackParams> | None
}

/** The steps of the editor hand each other operations and values of their own. */
type EditorStep = Any<{ listingId: string; isPublished: boolean; isFromRoot: boolean } & Record<string, unknown>>
export type CreateListingStackParams = {
  QuickPay: Any<{ listingId: string }>
  MyQuickListings: Any<{ recentListingsIds: readonly string[]; cantGoBack: boolean }>
  QuickPayShippingStep: Any<{ listingIds: readonly string[] }>
  EditListingDetailsStep: EditorStep
  EditListingAddressStep: EditorStep
  EditListingOnlyStep: Any<{
    listingId: string
    isListingAuction: boolean
    isCopy: boolean
    copiedFromPublishedListing: boolean
  }>
  EditListingInformationStep: EditorStep
  EditListingPriceStep: EditorStep
  EditListingImagesStep: EditorStep
  EditListingPaymentStep: EditorStep
  SelectIdentityDocument: Any<{ setStripeFileToken: (id: string) => void; type: string }>
}

export type MainStackParams = {
  Main: NavigatorScreenParams<MainTabsParams> | None
  CreateListingStack: NavigatorScreenParams<CreateListingStackParams> | None
}

export type ListingStackParams = {
  Listing: ListingPage
  ListingMap: Any<{ latitude: number; longitude: number }>
  AskListingInformation: Any<{ listingId: string }>
  Checkout: Checkout
  BidListing: Any<{ listingId: string; authorId: string; price: Money }>
  MakeListingOffer: Offer
  CheckoutShippingRatesStep: None
  CheckoutMessageStep: None
  CheckoutPaymentStep: Any<{ message: string }>
  SelectPaymentMethodCard: SelectCard
}
export type BookingStackParams = { Booking: Order }

type Live = Any<{ liveId: string; alreadyFetched: boolean }>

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
}
type ByKey = Any<{ handedKey: string }>

export type RootStackParams = {
  /** Only for developers and tests. */
  Gallery?: Any<{ section: string; photo: string }>
  Main: NavigatorScreenParams<MainStackParams> | None
  SignInModal: None
  SignUpModal: Any<{ isFBSignUp: boolean; isAppleSignUp: boolean }>
  CurateYourFeed: None
  Membership: None
  MembershipMySubscription: Any<{ isSubscriptionUpdate: boolean }>
  ProfileModal: Any<{ userId: string; username: string }>
  SearchListingsResults: Search
  SellersResults: None
  ProfileUserListings: Any<{ userId: string }>
  LivesByResourcesName: Any<{ title: string; resourceName: string; query: SearchFilters; isReplay: boolean }>
  SearchListings: Any<{ isEditingSearch: boolean; stepToGo: string; defaultSearchFilters: SearchFilters }>
  MyBookings: None
  SearchListingsByText: Any<{ openCatalog: boolean }>
  DropOffMap: None
  Listing: NavigatorScreenParams<ListingStackParams> | None
  Booking: NavigatorScreenParams<BookingStackParams> | None
  AddReview: Order
  Dispute: Order
  StripeAccountNotVerified: Any<{ isLive: boolean }>
  LiveBetaNeedPermission: None
  Information: Any<{ title: string; information: string }>
  TermsOfServices: None
  PrivacyPolicy: None
  Reviews: Any<{ reviewsIds: readonly string[]; anchorId: number; left: boolean }>
  EditUserInfo: None
  UpdateCurrentUserEmail: None
  UpdateCurrentUserName: None
  UpdateCurrentUserFavoriteBrands: None
  UpdateCurrentUserPassword: None
  LiveSession: Any<{ liveId: string; isHost: boolean; shouldKeepPracticeMode: boolean; openPhotoMode: boolean }>
  ScheduleNewLive: Any<{ listingId: string; isCopy: boolean }>
  EditLiveSession: Any<{ liveId: string }>
  LiveSessionWaiting: Live
  LiveSessionFinished: Live
  LiveListingModal: ListingPage
  UpdateLanguage: None
  UpdateCurrentUserBio: None
  SelectWithSearch: ByKey
  MultiSelectWithSearch: ByKey
  SelectLiveModerators: Any<{ moderators: object; handleSubmitModerators: (moderators: never) => void }>
  Messenger: Any<{
    txId: string
    listingId: string
    recipientId: string
    asUserType: string
    messageNotRode: boolean
  }>
  FAQ: None
  PaymentMethod: Cards
  AddPaymentMethodCard: NewCard
  MakeListingOffer: Offer
}

/** The outer navigator's route wins where an inner one has a route of the same name. */
type Over<Outer, Inner> = Outer & Omit<Inner, keyof Outer>
type TabScreens = MyFeedStackParams &
  ExploreStackParams &
  LiveStackParams &
  AddTabStackParams &
  MessagesTabStackParams &
  ProfileStackParams

/** Every route by its name alone. */
export type RouteParams = Over<
  RootStackParams,
  Over<MainStackParams & MainTabsParams, TabScreens & CreateListingStackParams & ListingStackParams>
>
export type RouteName = keyof RouteParams

/** A screen that a link, a notification or start-up asks for. */
export interface RouteTarget {
  readonly screenNavigation: RouteName
  readonly navigationParams: Readonly<Record<string, unknown>>
}
