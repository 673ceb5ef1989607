import { combineReducers, type UnknownAction } from '@reduxjs/toolkit'
import { app } from './app.ts'
import { askListingInformationScreen } from './askListingInformation.ts'
import { begunListings } from './begunListings.ts'
import { unsettledBids } from './bids.ts'
import { bookingScreen } from './booking.ts'
import { checkoutScreen, withoutSession } from './checkout.ts'
import { chats } from './conversation.ts'
import { myUser } from './currentUser.ts'
import { entities } from './entities.ts'
import { followedGenera } from './genera.ts'
import { invoiceLines } from './invoiceLines.ts'
import { listingScreen } from './listing.ts'
import { listingsScreen } from './listings.ts'
import { listingMoves } from './listingWrites.ts'
import { liveScreen } from './live.ts'
import { membershipScreen } from './membership.ts'
import { myMessagesScreen } from './messages.ts'
import { myBookingsScreen } from './myBookings.ts'
import { myFeedScreen } from './myFeed.ts'
import { myListingsScreen } from './myListings.ts'
import { unsettledOffers } from './offers.ts'
import { orderExport } from './orderExport.ts'
import { orderPages } from './orders.ts'
import { payoutAccount, unsettledPayout } from './payoutAccount.ts'
import { privacyPolicyScreen } from './privacyPolicy.ts'
import { editQuickListingScreen } from './quickListing.ts'
import { quickListings } from './quickListings.ts'
import { saves } from './saves.ts'
import { sellersScreen } from './sellers.ts'
import { deleteToken, signInScreen } from './signIn.ts'
import { editListingScreen } from './species.ts'
import { searchSuggestions } from './suggestions.ts'
import { termsOfServicesScreen } from './termsOfServices.ts'
import { interrupted, unsentMessages } from './unsent.ts'
import { user } from './user.ts'
import { wishListScreen } from './wishlist.ts'

/** One line a slice. */
export const rootReducerMap = {
  App: app,
  AskListingInformationScreen: askListingInformationScreen,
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
  liveScreen,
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
  searchSuggestions,
  saves,
  begunListings,
  unsettledBids,
  unsettledOffers,
  unsettledPayout,
}

/** Whose session was lost, until somebody signs in. */
const lostSession = (now: { readonly userId?: string } = {}) => now

const combined = combineReducers({ ...rootReducerMap, entities, lostSession })
export type RootState = ReturnType<typeof combined>

/** Every slice starts anew at a log-out but these, which themselves keep only what everybody may see. */
const lasting = ['App', 'entities', 'user', 'listingsScreen', 'TermsOfServicesScreen', 'PrivacyPolicyScreen'] as const

/** What was begun waits for whoever lost their session. */
const begun = [
  'checkoutScreen',
  'begunListings',
  'editQuickListingScreen',
  'invoiceLines',
  'unsettledBids',
  'unsettledOffers',
  'unsettledPayout',
] as const

const pick = (state: RootState, names: readonly (keyof RootState)[]): Partial<RootState> =>
  Object.fromEntries(names.map(name => [name, state[name]]))

const afterSignOut = (state: RootState, isSessionLost: boolean): Partial<RootState> => ({
  ...pick(state, lasting),
  ...(isSessionLost && {
    ...pick(state, begun),
    checkoutScreen: withoutSession(state.checkoutScreen),
    unsentMessages: interrupted(state.unsentMessages),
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
