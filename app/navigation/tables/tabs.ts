import { onDemand } from '../../components/ui/page/onDemand.tsx'
import { purchaseIdOf } from '../../domain/buying/purchaseId.ts'
import { HomeScreen } from '../../screens/Home/HomeScreen.tsx'
import { MyFeedScreenContainer } from '../../screens/MyFeed/MyFeedScreenContainer.tsx'
import { ConnectionScreen } from '../../screens/SignInPrompts/ConnectionScreen.tsx'
import { CheckoutConnectionScreen, MessagesConnectionScreen } from '../../screens/SignInPrompts/prompts.tsx'
import type { addTabRoutes, exploreRoutes, liveRoutes, messagesRoutes, myFeedRoutes, profileRoutes } from '../routes.ts'
import type { Table } from '../table.ts'
import { OrderLists } from './booking.ts'
import { CardChoice, NewCard, SavedCard } from './cards.ts'
import { AddressStep, MessageStep, PaymentStep, stepOf } from './checkout.ts'
import { ownShows } from './live.ts'
import { SearchResults, Wishlist } from './search.ts'
import { SignInFirst } from './signInFirst.ts'

const OwnListings = onDemand(
  async () => (await import('../../screens/MyListings/MyListingsScreenContainer.tsx')).MyListingsScreenContainer,
)
const SignedOutMenu = onDemand(async () => (await import('../../screens/ProfileMenu/SignedOutMenu.tsx')).SignedOutMenu)

export const myFeedTable: Table<typeof myFeedRoutes> = {
  MyFeed: { screen: MyFeedScreenContainer, signedOut: SignInFirst },
  SearchListingsResults: { screen: SearchResults },
  MyWishList: { screen: Wishlist, header: 'back', signedOut: SignInFirst },
}

export const exploreTable: Table<typeof exploreRoutes> = {
  Home: { screen: HomeScreen },
  Checkout: { screen: AddressStep, idOf: purchaseIdOf, signedOut: CheckoutConnectionScreen },
  CheckoutMessageStep: { screen: MessageStep, header: 'back', signedOut: CheckoutConnectionScreen, ...stepOf },
  CheckoutPaymentStep: { screen: PaymentStep, signedOut: CheckoutConnectionScreen, ...stepOf },
  SelectPaymentMethodCard: { screen: CardChoice, signedOut: CheckoutConnectionScreen },
}

export const liveTable: Table<typeof liveRoutes> = {
  Live: {
    screen: onDemand(async () => (await import('../../screens/Live/LiveScreen.tsx')).LiveScreen, { isLikely: true }),
  },
  MyLives: ownShows,
}

export const addTabTable: Table<typeof addTabRoutes> = {
  Create: { screen: OwnListings, signedOut: ConnectionScreen },
}

export const messagesTable: Table<typeof messagesRoutes> = {
  MyMessages: {
    screen: onDemand(async () => (await import('../../screens/MyMessages/MyMessagesScreen.tsx')).MyMessagesScreen, {
      isLikely: true,
    }),
    signedOut: MessagesConnectionScreen,
  },
}

export const profileTable: Table<typeof profileRoutes> = {
  Menu: {
    screen: onDemand(
      async () => (await import('../../screens/ProfileMenu/SettingsMenuContainer.tsx')).SettingsMenuContainer,
    ),
    signedOut: SignedOutMenu,
  },
  MyListings: { screen: OwnListings, header: 'back', signedOut: SignedOutMenu },
  MyBookings: { screen: OrderLists, header: 'back', signedOut: SignedOutMenu },
  PaymentMethod: { screen: SavedCard, signedOut: CheckoutConnectionScreen },
  AddPaymentMethodCard: { screen: NewCard, signedOut: CheckoutConnectionScreen },
  PaymentsAndWithdrawals: {
    screen: onDemand(
      async () =>
        (await import('../../screens/Payouts/PaymentsAndWithdrawalsScreenContainer.tsx'))
          .PaymentsAndWithdrawalsScreenContainer,
    ),
    signedOut: SignInFirst,
  },
  WithdrawalsMethods: {
    screen: onDemand(
      async () =>
        (await import('../../screens/Payouts/WithdrawalsMethodsScreenContainer.tsx')).WithdrawalsMethodsScreenContainer,
    ),
    signedOut: SignInFirst,
  },
  MyWishList: { screen: Wishlist, header: 'back', signedOut: SignedOutMenu },
}
