import type { NavigatorScreenParams } from '@react-navigation/native'

/** Every route and what it may be opened with. All params are optional: links and notifications give few of them. */
type None = undefined | Record<string, never>

/** A search as links carry it: texts, or lists of texts. */
export type SearchFilters = Readonly<Record<string, unknown>>

export type MyFeedStackParams = {
  MyFeed: { searchFilters?: SearchFilters } | undefined
  SearchListingsResults: { searchFilters?: SearchFilters } | undefined
  MyWishList: None
}
export type ExploreStackParams = {
  Home: None
  Checkout: None
  CheckoutMessageStep: None
  CheckoutPaymentStep: None
  SelectPaymentMethodCard: None
}
export type LiveStackParams = { Live: None; MyLives: None }
export type AddTabStackParams = { Create: { dontOpenCreateListingModalByDefault?: boolean } | undefined }
export type MessagesTabStackParams = { MyMessages: None }
export type ProfileStackParams = {
  Menu: None
  MyListings: None
  MyBookings: None
  PaymentMethod: None
  AddPaymentMethodCard: None
  PaymentsAndWithdrawals: None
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

export type CreateListingStackParams = {
  QuickPay: None
  MyQuickListings: None
  QuickPayShippingStep: None
  EditListingDetailsStep: None
  EditListingAddressStep: None
  EditListingOnlyStep: { listingId?: string; isListingAuction?: boolean; isCopy?: boolean } | undefined
  EditListingInformationStep: None
  EditListingPriceStep: None
  EditListingImagesStep: None
  EditListingPaymentStep: None
  SelectIdentityDocument: None
}

export type MainStackParams = {
  Main: NavigatorScreenParams<MainTabsParams> | None
  CreateListingStack: NavigatorScreenParams<CreateListingStackParams> | None
}

export type ListingStackParams = {
  Listing: { listingId?: string } | undefined
  ListingMap: None
  AskListingInformation: { listingId?: string } | undefined
  Checkout: None
  BidListing: None
  MakeListingOffer: None
  CheckoutShippingRatesStep: None
  CheckoutMessageStep: None
  CheckoutPaymentStep: None
  SelectPaymentMethodCard: None
}
export type BookingStackParams = { Booking: { bookingId?: string } | undefined }

export type RootStackParams = {
  Main: NavigatorScreenParams<MainStackParams> | None
  SignInModal: None
  SignUpModal: { isFBSignUp?: boolean; isAppleSignUp?: boolean } | undefined
  CurateYourFeed: None
  Membership: None
  MembershipMySubscription: None
  ProfileModal: { userId?: string; username?: string } | undefined
  SearchListingsResults: { searchFilters?: SearchFilters } | undefined
  SellersResults: None
  ProfileUserListings: { userId?: string } | undefined
  LivesByResourcesName: None
  SearchListings: None
  MyBookings: None
  SearchListingsByText: { openCatalog?: boolean } | undefined
  DropOffMap: None
  Listing: NavigatorScreenParams<ListingStackParams> | None
  Booking: NavigatorScreenParams<BookingStackParams> | None
  AddReview: None
  Dispute: None
  StripeAccountNotVerified: None
  LiveBetaNeedPermission: None
  Information: { title?: string; text?: string } | undefined
  TermsOfServices: None
  PrivacyPolicy: None
  Reviews: None
  EditUserInfo: None
  UpdateCurrentUserEmail: None
  UpdateCurrentUserName: None
  UpdateCurrentUserFavoriteBrands: None
  UpdateCurrentUserPassword: None
  LiveSession: { liveId?: string } | undefined
  ScheduleNewLive: None
  EditLiveSession: { liveId?: string } | undefined
  LiveSessionWaiting: { liveId?: string } | undefined
  LiveSessionFinished: { liveId?: string } | undefined
  LiveListingModal: { listingId?: string } | undefined
  UpdateLanguage: None
  UpdateCurrentUserBio: None
  SelectWithSearch: None
  MultiSelectWithSearch: None
  SelectLiveModerators: None
  Messenger: None
  FAQ: None
  PaymentMethod: None
  AddPaymentMethodCard: None
  MakeListingOffer: None
}

/** Where a route lies, from the root, when it is no route of the root itself. */
export const inside = {
  CreateListingStack: ['Main'],
  MyFeed: ['Main', 'Main'],
  Explore: ['Main', 'Main'],
  Live: ['Main', 'Main'],
  Add: ['Main', 'Main'],
  Messages: ['Main', 'Main'],
  Profile: ['Main', 'Main'],
  Home: ['Main', 'Main', 'Explore'],
  MyWishList: ['Main', 'Main', 'MyFeed'],
  MyLives: ['Main', 'Main', 'Live'],
  Create: ['Main', 'Main', 'Add'],
  MyMessages: ['Main', 'Main', 'Messages'],
  Menu: ['Main', 'Main', 'Profile'],
  MyListings: ['Main', 'Main', 'Profile'],
  PaymentsAndWithdrawals: ['Main', 'Main', 'Profile'],
  WithdrawalsMethods: ['Main', 'Main', 'Profile'],
} as const satisfies Record<string, readonly string[]>

export type RouteName = keyof RootStackParams | keyof typeof inside

/** A screen that a link, a notification or start-up asks for. */
export interface RouteTarget {
  readonly screenNavigation: RouteName
  readonly navigationParams: Readonly<Record<string, unknown>>
}
