import { onDemand } from '../../components/ui/page/onDemand.tsx'
import { isAndroid } from '../../device/platform'
import { ConnectionScreen } from '../../screens/SignInPrompts/ConnectionScreen.tsx'
import { CheckoutConnectionScreen, MembershipConnectionScreen } from '../../screens/SignInPrompts/prompts.tsx'
import { settings } from '../../settings.ts'
import type { rootRoutes } from '../routes.ts'
import { stackOf } from '../stackOf.tsx'
import type { Table } from '../table.ts'
import { bookingTable, OrderLists } from './booking.ts'
import { NewCard, SavedCard } from './cards.ts'
import { offerForm } from './checkout.ts'
import { editorTable } from './editor.ts'
import { ListingPage, listingTable } from './listing.ts'
import { ownShows } from './live.ts'
import { mainTable } from './main.ts'
import { SearchResults, TextSearch } from './search.ts'
import { SignInFirst } from './signInFirst.ts'

const bookingIdOf = ({ bookingId = '' }: { bookingId?: string }) => bookingId
const liveIdOf = ({ liveId = '' }: { liveId?: string }) => liveId

export const rootTable: Table<typeof rootRoutes> = {
  Main: { screen: stackOf(mainTable, 'card') },
  CreateListingStack: { screen: stackOf(editorTable, 'card'), as: 'card' },
  SignInModal: {
    screen: onDemand(
      async () => (await import('../../screens/SignIn/SignInModalScreenContainer.tsx')).SignInModalScreenContainer,
    ),
    header: 'close',
  },
  SignUpModal: {
    screen: onDemand(
      async () => (await import('../../screens/SignUp/SignUpScreenContainer.tsx')).SignUpScreenContainer,
    ),
    header: 'back',
    title: 'screen:signIn:SignUp',
  },
  CurateYourFeed: {
    screen: onDemand(
      async () =>
        (await import('../../screens/CurateYourFeed/CurateYourFeedScreenContainer.tsx')).CurateYourFeedScreenContainer,
    ),
    as: 'sheet',
    signedOut: SignInFirst,
  },
  Membership: {
    screen: onDemand(
      async () => (await import('../../screens/Membership/MembershipScreenContainer.tsx')).MembershipScreenContainer,
    ),
  },
  MembershipMySubscription: {
    screen: onDemand(
      async () =>
        (await import('../../screens/Membership/MembershipMySubscriptionScreenContainer.tsx'))
          .MembershipMySubscriptionScreenContainer,
    ),
    signedOut: MembershipConnectionScreen,
  },
  ProfileModal: {
    screen: onDemand(
      async () => (await import('../../screens/Profile/ProfileModalScreenContainer.tsx')).ProfileModalScreenContainer,
    ),
  },
  SearchListingsResults: { screen: SearchResults, spring: true },
  SellersResults: {
    screen: onDemand(
      async () =>
        (await import('../../screens/SellersResults/SellersResultsScreenContainer.tsx')).SellersResultsScreenContainer,
    ),
    spring: true,
  },
  ProfileUserListings: {
    screen: onDemand(
      async () =>
        (await import('../../screens/ProfileUserListings/ProfileUserListingsScreenContainer.tsx'))
          .ProfileUserListingsScreenContainer,
    ),
    as: 'side',
    spring: true,
  },
  LivesByResourcesName: {
    screen: onDemand(
      async () =>
        (await import('../../screens/LivesByResourcesName/LivesByResourcesNameScreen.tsx')).LivesByResourcesNameScreen,
    ),
    as: 'side',
    spring: true,
  },
  SearchListings: { screen: TextSearch, spring: true, swipe: false },
  MyBookings: { screen: OrderLists, header: 'back', signedOut: SignInFirst },
  SearchListingsByText: { screen: TextSearch, spring: true, swipe: false },
  DropOffMap: {
    screen: onDemand(async () => (await import('../../screens/DropOffMap/DropOffMapScreen.tsx')).DropOffMapScreen),
  },
  Listing: { screen: stackOf(listingTable, 'modal'), as: isAndroid ? 'modal' : 'side', spring: true, black: true },
  Booking: { screen: stackOf(bookingTable, 'modal'), spring: true },
  AddReview: {
    screen: onDemand(
      async () => (await import('../../screens/AddReview/AddReviewScreenContainer.tsx')).AddReviewScreenContainer,
    ),
    idOf: bookingIdOf,
    spring: true,
    signedOut: SignInFirst,
  },
  Dispute: {
    screen: onDemand(
      async () => (await import('../../screens/Dispute/DisputeScreenContainer.tsx')).DisputeScreenContainer,
    ),
    idOf: bookingIdOf,
    spring: true,
    signedOut: SignInFirst,
  },
  StripeAccountNotVerified: {
    screen: onDemand(
      async () =>
        (await import('../../screens/Payouts/StripeAccountNotVerifiedScreenContainer.tsx'))
          .StripeAccountNotVerifiedScreenContainer,
    ),
    as: 'modalCard',
    spring: true,
    signedOut: SignInFirst,
  },
  LiveBetaNeedPermission: {
    screen: onDemand(
      async () =>
        (await import('../../screens/LiveBetaNeedPermission/LiveBetaNeedPermissionScreen.tsx'))
          .LiveBetaNeedPermissionScreen,
    ),
    as: 'modalCard',
    spring: true,
    signedOut: ConnectionScreen,
  },
  Information: {
    screen: onDemand(async () => (await import('../../screens/Information/InformationScreen.tsx')).InformationScreen),
  },
  TermsOfServices: {
    screen: onDemand(
      async () =>
        (await import('../../screens/Information/TermsOfServicesScreenContainer.tsx')).TermsOfServicesScreenContainer,
    ),
  },
  PrivacyPolicy: {
    screen: onDemand(
      async () =>
        (await import('../../screens/Information/PrivacyPolicyScreenContainer.tsx')).PrivacyPolicyScreenContainer,
    ),
  },
  Reviews: { screen: onDemand(async () => (await import('../../screens/Reviews/ReviewsScreen.tsx')).ReviewsScreen) },
  EditUserInfo: {
    screen: onDemand(
      async () =>
        (await import('../../screens/AccountSettings/EditUserInfoScreenContainer.tsx')).EditUserInfoScreenContainer,
    ),
    signedOut: SignInFirst,
  },
  UpdateCurrentUserEmail: {
    screen: onDemand(
      async () =>
        (await import('../../screens/AccountSettings/UpdateCurrentUserEmailScreenContainer.tsx'))
          .UpdateCurrentUserEmailScreenContainer,
    ),
    signedOut: SignInFirst,
  },
  UpdateCurrentUserName: {
    screen: onDemand(
      async () =>
        (await import('../../screens/AccountSettings/UpdateCurrentUserNameScreenContainer.tsx'))
          .UpdateCurrentUserNameScreenContainer,
    ),
    signedOut: SignInFirst,
  },
  UpdateCurrentUserFavoriteBrands: { planned: 'Favourite brands' },
  UpdateCurrentUserPassword: {
    screen: onDemand(
      async () =>
        (await import('../../screens/AccountSettings/UpdateCurrentUserPasswordScreenContainer.tsx'))
          .UpdateCurrentUserPasswordScreenContainer,
    ),
    signedOut: SignInFirst,
  },
  LiveSession: {
    screen: onDemand(async () => (await import('../../screens/LiveSession/LiveSessionScreen.tsx')).LiveSessionScreen),
    idOf: liveIdOf,
    // On an iPhone whoever pulls at a sheet would leave the room, and a host the show.
    swipe: false,
    black: true,
    signedOut: onDemand(
      async () => (await import('../../screens/SignInPrompts/WatchPromptScreen.tsx')).WatchPromptScreen,
    ),
  },
  ScheduleNewLive: {
    screen: onDemand(
      async () => (await import('../../screens/ScheduleNewLive/ScheduleNewLiveScreen.tsx')).ScheduleNewLiveScreen,
    ),
    signedOut: ConnectionScreen,
  },
  MyLives: ownShows,
  EditLiveSession: {
    screen: onDemand(
      async () => (await import('../../screens/EditLiveSession/EditLiveSessionScreen.tsx')).EditLiveSessionScreen,
    ),
    idOf: liveIdOf,
    signedOut: SignInFirst,
  },
  LiveSessionWaiting: {
    screen: onDemand(
      async () =>
        (await import('../../screens/LiveSessionWaiting/LiveSessionWaitingScreen.tsx')).LiveSessionWaitingScreen,
    ),
    idOf: liveIdOf,
    black: true,
  },
  LiveSessionFinished: {
    screen: onDemand(
      async () =>
        (await import('../../screens/LiveSessionWaiting/LiveSessionFinishedScreen.tsx')).LiveSessionFinishedScreen,
    ),
    idOf: liveIdOf,
    black: true,
  },
  LiveListingModal: { screen: ListingPage, as: 'sheet' },
  UpdateLanguage: {
    screen: onDemand(
      async () =>
        (await import('../../screens/Information/UpdateLanguageScreenContainer.tsx')).UpdateLanguageScreenContainer,
    ),
  },
  UpdateCurrentUserBio: {
    screen: onDemand(
      async () =>
        (await import('../../screens/AccountSettings/UpdateCurrentUserBioScreenContainer.tsx'))
          .UpdateCurrentUserBioScreenContainer,
    ),
    signedOut: SignInFirst,
  },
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
  SelectLiveModerators: {
    screen: onDemand(
      async () =>
        (await import('../../screens/SelectLiveModerators/SelectLiveModeratorsScreen.tsx')).SelectLiveModeratorsScreen,
    ),
    signedOut: ConnectionScreen,
  },
  Messenger: {
    screen: onDemand(
      async () => (await import('../../screens/Messenger/MessengerScreenContainer.tsx')).MessengerScreenContainer,
    ),
    idOf: ({ txId = '' }: { txId?: string }) => txId,
    spring: true,
    signedOut: SignInFirst,
  },
  FAQ: {
    screen: onDemand(async () => (await import('../../screens/Information/FAQScreenContainer.tsx')).FAQScreenContainer),
  },
  PaymentMethod: { screen: SavedCard, signedOut: CheckoutConnectionScreen },
  AddPaymentMethodCard: { screen: NewCard, signedOut: CheckoutConnectionScreen },
  MakeListingOffer: offerForm,
  ...(settings.hasGallery && {
    Gallery: {
      screen: onDemand(async () => (await import('../../screens/Gallery/GalleryScreen.tsx')).GalleryScreen),
      // As the page of a plant does, with which its photo is compared.
      spring: true,
    },
  }),
}
