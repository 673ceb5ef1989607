import { accountWatcher } from './account.ts'
import { appWatcher } from './app.ts'
import { askListingInformationWatcher } from './askListingInformation.ts'
import { begunPaymentsWatcher } from './begunPayments.ts'
import { bidsWatcher } from './bids.ts'
import { cardsWatcher } from './cards.ts'
import { checkoutWatcher } from './checkout.ts'
import { clearListingsWatcher } from './clearListings.ts'
import { conversationWatcher } from './conversation.ts'
import { currentUserWatcher } from './currentUser.ts'
import { disputesWatcher } from './disputes.ts'
import { generaWatcher } from './genera.ts'
import { informationWatcher } from './information.ts'
import { invoiceLinesWatcher } from './invoiceLines.ts'
import { labelsWatcher } from './labels.ts'
import { listingWatcher } from './listing.ts'
import { listingWritesWatcher } from './listingWrites.ts'
import { membershipWatcher } from './membership.ts'
import { messagesWatcher } from './messages.ts'
import { myBookingsWatcher } from './myBookings.ts'
import { myFeedWatcher } from './myFeed.ts'
import { myListingsWatcher } from './myListings.ts'
import { offersWatcher } from './offers.ts'
import { orderExportWatcher } from './orderExport.ts'
import { ordersWatcher } from './orders.ts'
import { payoutAccountWatcher } from './payoutAccount.ts'
import { pricePreviewWatcher } from './pricePreview.ts'
import { quickListingWatcher } from './quickListing.ts'
import { quickListingsWatcher } from './quickListings.ts'
import { remindersWatcher } from './reminders.ts'
import { resourcesWatcher } from './resources.ts'
import { reviewsWatcher } from './reviews.ts'
import { savesWatcher } from './saves.ts'
import { searchWatcher } from './search.ts'
import { signInWatcher } from './signIn.ts'
import { signUpWatcher } from './signUp.ts'
import { similarListingsWatcher } from './similarListings.ts'
import { speciesWatcher } from './species.ts'
import { suggestionsWatcher } from './suggestions.ts'
import { userWatcher } from './user.ts'
import type { AppWatcher } from './watcher.ts'
import { wishlistWatcher } from './wishlist.ts'

/** One line a feature; they start in this order. */
export const watchers: readonly AppWatcher[] = [
  appWatcher,
  userWatcher,
  currentUserWatcher,
  accountWatcher,
  cardsWatcher,
  signInWatcher,
  signUpWatcher,
  listingWatcher,
  listingWritesWatcher,
  speciesWatcher,
  searchWatcher,
  resourcesWatcher,
  myListingsWatcher,
  quickListingWatcher,
  quickListingsWatcher,
  invoiceLinesWatcher,
  similarListingsWatcher,
  clearListingsWatcher,
  suggestionsWatcher,
  generaWatcher,
  myFeedWatcher,
  wishlistWatcher,
  messagesWatcher,
  conversationWatcher,
  askListingInformationWatcher,
  savesWatcher,
  informationWatcher,
  membershipWatcher,
  checkoutWatcher,
  begunPaymentsWatcher,
  bidsWatcher,
  pricePreviewWatcher,
  offersWatcher,
  ordersWatcher,
  myBookingsWatcher,
  orderExportWatcher,
  disputesWatcher,
  reviewsWatcher,
  labelsWatcher,
  payoutAccountWatcher,
  remindersWatcher,
]
