import { appWatcher } from './app.ts'
import { begunPaymentsWatcher } from './buying/begunPayments.ts'
import { bidsWatcher } from './buying/bids.ts'
import { cardsWatcher } from './buying/cards.ts'
import { checkoutWatcher } from './buying/checkout.ts'
import { offersWatcher } from './buying/offers.ts'
import { pricePreviewWatcher } from './buying/pricePreview.ts'
import { generaWatcher } from './discovery/genera.ts'
import { myFeedWatcher } from './discovery/myFeed.ts'
import { resourcesWatcher } from './discovery/resources.ts'
import { searchWatcher } from './discovery/search.ts'
import { similarListingsWatcher } from './discovery/similarListings.ts'
import { peopleWatcher } from './discovery/people.ts'
import { suggestionsWatcher } from './discovery/suggestions.ts'
import { wishlistWatcher } from './discovery/wishlist.ts'
import { clearListingsWatcher } from './listings/clearListings.ts'
import { listingWatcher } from './listings/listing.ts'
import { liveWatcher } from './live/live.ts'
import { videoCallWatcher } from './live/videoCall.ts'
import { askListingInformationWatcher } from './messages/askListingInformation.ts'
import { conversationWatcher } from './messages/conversation.ts'
import { messagesWatcher } from './messages/inbox.ts'
import { disputesWatcher } from './orders/disputes.ts'
import { labelsWatcher } from './orders/labels.ts'
import { myBookingsWatcher } from './orders/myBookings.ts'
import { orderExportWatcher } from './orders/orderExport.ts'
import { ordersWatcher } from './orders/orders.ts'
import { reviewsWatcher } from './orders/reviews.ts'
import { remindersWatcher } from './reminders.ts'
import { quickListingWatcher } from './selling/billing.ts'
import { invoiceLinesWatcher } from './selling/invoiceLines.ts'
import { quickListingsWatcher } from './selling/invoices.ts'
import { listingWritesWatcher } from './selling/listingWrites.ts'
import { myListingsWatcher } from './selling/myListings.ts'
import { payoutAccountWatcher } from './selling/payoutAccount.ts'
import { reopenEditorWatcher } from './selling/reopenEditor.ts'
import { speciesWatcher } from './selling/species.ts'
import { submissionsWatcher } from './submissions.ts'
import { accountWatcher } from './users/account.ts'
import { currentUserWatcher } from './users/currentUser.ts'
import { informationWatcher } from './users/information.ts'
import { membershipWatcher } from './users/membership.ts'
import { signInWatcher } from './users/signIn.ts'
import { signUpWatcher } from './users/signUp.ts'
import { userWatcher } from './users/user.ts'
import { typedWatcher } from './typed.ts'
import type { AppWatcher } from './watcher.ts'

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
  reopenEditorWatcher,
  searchWatcher,
  resourcesWatcher,
  myListingsWatcher,
  quickListingWatcher,
  quickListingsWatcher,
  invoiceLinesWatcher,
  similarListingsWatcher,
  clearListingsWatcher,
  suggestionsWatcher,
  peopleWatcher,
  generaWatcher,
  myFeedWatcher,
  wishlistWatcher,
  messagesWatcher,
  conversationWatcher,
  askListingInformationWatcher,
  typedWatcher,
  submissionsWatcher,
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
  liveWatcher,
  remindersWatcher,
  videoCallWatcher,
]
