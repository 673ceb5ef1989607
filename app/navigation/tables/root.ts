import { isAndroid } from '../../device/platform'
import { CheckoutConnectionScreen, MembershipConnectionScreen } from '../../screens/SignInPrompts/prompts.tsx'
import { ConnectionScreen } from '../../screens/SignInPrompts/ConnectionScreen.tsx'
import { settings } from '../../settings.ts'
import type { RootStackParams } from '../routes.ts'
import { stackOf } from '../stackOf.tsx'
import { onDemand, type Table } from '../table.ts'
import { bookingTable } from './booking.ts'
import { listingTable } from './listing.ts'
import { mainTable } from './main.ts'

export const rootTable: Table<RootStackParams> = {
  Main: { screen: stackOf(mainTable, 'card') },
  SignInModal: { planned: 'Sign in', header: 'close' },
  SignUpModal: { planned: 'Sign up', header: 'close', title: 'screen:signIn:SignUp' },
  CurateYourFeed: { planned: 'Curate your feed', as: 'sheet' },
  Membership: { planned: 'Membership' },
  MembershipMySubscription: { planned: 'My subscription', signedOut: MembershipConnectionScreen },
  ProfileModal: { planned: 'Profile' },
  SearchListingsResults: { planned: 'Search results', spring: true },
  SellersResults: { planned: 'Sellers', spring: true },
  ProfileUserListings: { planned: 'Plants of this seller', as: 'side', spring: true },
  LivesByResourcesName: { planned: 'Live shows', as: 'side', spring: true },
  SearchListings: { planned: 'Guided search', spring: true, swipe: false },
  MyBookings: { planned: 'My orders', header: 'back' },
  SearchListingsByText: { planned: 'Search', spring: true, swipe: false },
  DropOffMap: { planned: 'Drop-off points' },
  Listing: { screen: stackOf(listingTable, 'modal'), as: isAndroid ? 'modal' : 'side', spring: true, black: true },
  Booking: { screen: stackOf(bookingTable, 'modal'), spring: true },
  AddReview: { planned: 'Write a review', spring: true },
  Dispute: { planned: 'Dispute', spring: true },
  StripeAccountNotVerified: { planned: 'Payout account', as: 'modalCard', spring: true },
  LiveBetaNeedPermission: { planned: 'Live selling', as: 'modalCard', spring: true, signedOut: ConnectionScreen },
  Information: { planned: 'Information' },
  TermsOfServices: { planned: 'Terms of service' },
  PrivacyPolicy: { planned: 'Privacy policy' },
  Reviews: { planned: 'Reviews' },
  EditUserInfo: { planned: 'Personal information' },
  UpdateCurrentUserEmail: { planned: 'E-mail' },
  UpdateCurrentUserName: { planned: 'Username' },
  UpdateCurrentUserFavoriteBrands: { planned: 'Favourite brands' },
  UpdateCurrentUserPassword: { planned: 'Password' },
  LiveSession: { planned: 'Live show', signedOut: ConnectionScreen },
  ScheduleNewLive: { planned: 'Schedule a live show', signedOut: ConnectionScreen },
  EditLiveSession: { planned: 'Prepare the live show', signedOut: ConnectionScreen },
  LiveSessionWaiting: { planned: 'Live show' },
  LiveSessionFinished: { planned: 'Live show' },
  LiveListingModal: { planned: 'Plant', as: 'sheet' },
  UpdateLanguage: { planned: 'Language' },
  UpdateCurrentUserBio: { planned: 'About me' },
  SelectWithSearch: {
    screen: onDemand(
      async () => (await import('../../screens/SelectWithSearch/SelectWithSearchScreen.tsx')).SelectWithSearchScreen,
    ),
  },
  MultiSelectWithSearch: {
    screen: onDemand(
      async () =>
        (await import('../../screens/MultiSelectWithSearch/MultiSelectWithSearchScreen.tsx'))
          .MultiSelectWithSearchScreen,
    ),
  },
  SelectLiveModerators: { planned: 'Moderators' },
  Messenger: { planned: 'Messages' },
  FAQ: { planned: 'Questions and answers' },
  PaymentMethod: { planned: 'Payment methods', header: 'back' },
  AddPaymentMethodCard: { planned: 'New card', header: 'back', signedOut: CheckoutConnectionScreen },
  MakeListingOffer: { planned: 'Make an offer', as: 'sheet', signedOut: CheckoutConnectionScreen },
  ...(settings.hasGallery && {
    Gallery: { screen: onDemand(async () => (await import('../../screens/Gallery/GalleryScreen.tsx')).GalleryScreen) },
  }),
}
