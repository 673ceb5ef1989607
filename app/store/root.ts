import { combineReducers, type UnknownAction } from '@reduxjs/toolkit'
import { app } from './app.ts'
import { checkoutScreen, toldPurchases } from './buying/checkout.ts'
import { bookingScreen } from './buying/pricePreview.ts'
import { listingsScreen } from './discovery/foundListings.ts'
import { followedGenera } from './discovery/genera.ts'
import { myFeedScreen } from './discovery/myFeed.ts'
import { sellersScreen } from './discovery/sellers.ts'
import { peopleSearch } from './discovery/people.ts'
import { searchSuggestions } from './discovery/suggestions.ts'
import { wishListScreen } from './discovery/wishlist.ts'
import { entities } from './entities.ts'
import { listingScreen } from './listings/listing.ts'
import { liveScreen } from './live/live.ts'
import { allShows } from './live/allShows.ts'
import { videoCalls } from './live/videoCall.ts'
import { chats } from './messages/conversation.ts'
import { myMessagesScreen } from './messages/inbox.ts'
import { unsentMessages } from './messages/unsent.ts'
import { myBookingsScreen } from './orders/myBookings.ts'
import { orderExport } from './orders/orderExport.ts'
import { orderPages } from './orders/orders.ts'
import { editQuickListingScreen } from './selling/billing.ts'
import { invoiceLines } from './selling/invoiceLines.ts'
import { quickListings } from './selling/invoices.ts'
import { listingProgress } from './selling/listingProgress.ts'
import { listingMoves } from './selling/listingWrites.ts'
import { myListingsScreen } from './selling/myListings.ts'
import { payoutAccount } from './selling/payoutAccount.ts'
import { editListingScreen } from './selling/species.ts'
import { remindedShows } from './reminders.ts'
import { deleteToken } from './session.ts'
import { submissions } from './submissions.ts'
import { typed } from './typed.ts'
import { myUser } from './users/currentUser.ts'
import { membershipScreen } from './users/membership.ts'
import { privacyPolicyScreen } from './users/privacyPolicy.ts'
import { signInScreen } from './users/signIn.ts'
import { termsOfServicesScreen } from './users/termsOfServices.ts'
import { user } from './users/user.ts'

/** One line a slice. */
export const rootReducerMap = {
  App: app,
  bookingScreen,
  orderPages,
  user,
  myUser,
  payoutAccount,
  MyFeedScreen: myFeedScreen,
  listingsScreen,
  SignInScreen: signInScreen,
  MyMessagesScreen: myMessagesScreen,
  chats,
  unsentMessages,
  checkoutScreen,
  toldPurchases,
  liveScreen,
  allShows,
  videoCalls,
  listingScreen,
  listingMoves,
  MyListingsScreen: myListingsScreen,
  MyBookingsScreen: myBookingsScreen,
  orderExport,
  editListingScreen,
  editQuickListingScreen,
  invoiceLines,
  quickListings,
  TermsOfServicesScreen: termsOfServicesScreen,
  PrivacyPolicyScreen: privacyPolicyScreen,
  WishListScreen: wishListScreen,
  MembershipScreen: membershipScreen,
  SellersScreen: sellersScreen,
  followedGenera,
  remindedShows,
  searchSuggestions,
  peopleSearch,
  submissions,
  typed,
  listingProgress,
}

/** Whose session was lost, until somebody signs in. */
const lostSession = (now: { readonly userId?: string } = {}) => now

const combined = combineReducers({ ...rootReducerMap, entities, lostSession })
export type RootState = ReturnType<typeof combined>

/** Every slice starts anew at a log-out but these, which themselves keep only what everybody may see, or know whose it is. */
const lasting = [
  'App',
  'entities',
  'user',
  'listingsScreen',
  'allShows',
  'remindedShows',
  'videoCalls',
  'TermsOfServicesScreen',
  'PrivacyPolicyScreen',
  'typed',
  'unsentMessages',
] as const

/** What was begun waits for whoever lost their session. */
const begun = ['checkoutScreen', 'listingProgress', 'editQuickListingScreen', 'invoiceLines'] as const

const pick = (state: RootState, names: readonly (keyof RootState)[]): Partial<RootState> =>
  Object.fromEntries(names.map(name => [name, state[name]]))

const afterSignOut = (state: RootState, isSessionLost: boolean): Partial<RootState> => ({
  ...pick(state, lasting),
  ...(isSessionLost && {
    ...pick(state, begun),
    lostSession: { userId: state.entities.myUser.id ?? state.lostSession.userId },
  }),
})

/** For somebody else it is gone with their first record: a form that is drawn then begins with what it finds. */
function afterSignIn(state: RootState): RootState {
  const { userId } = state.lostSession
  const { id } = state.entities.myUser
  if (!userId || !id) return state
  return { ...state, ...(id !== userId && pick(combined(undefined, { type: '' }), begun)), lostSession: {} }
}

export const rootReducer = (state: RootState | undefined, action: UnknownAction): RootState =>
  afterSignIn(
    combined(
      state && deleteToken.match(action) ? (afterSignOut(state, action.isSessionLost) as RootState) : state,
      action,
    ),
  )
