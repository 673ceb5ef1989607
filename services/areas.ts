import { accountRoutes as backendAccountRoutes } from './backend/accounts.ts'
import { bidRoutes } from './backend/bids.ts'
import { couponRoutes } from './backend/coupons.ts'
import { estimateRoutes } from './backend/estimates.ts'
import { fileSignatureRoutes } from './backend/fileSignatures.ts'
import { followRoutes } from './backend/follows.ts'
import { listingRoutes as invoiceRoutes } from './backend/listings.ts'
import { membershipRoutes } from './backend/membership.ts'
import { labelRoutes } from './backend/labels.ts'
import { liveOrderRoutes } from './backend/liveOrders.ts'
import { offerRoutes } from './backend/offers.ts'
import { orderMailRoutes } from './backend/orderMails.ts'
import { paymentRoutes } from './backend/payments.ts'
import { purchaseRoutes } from './backend/purchases.ts'
import { settingRoutes } from './backend/settings.ts'
import { shippingRateRoutes } from './backend/shippingRates.ts'
import { shellBidRoutes } from './backend/shellBids.ts'
import { showRoutes } from './backend/shows.ts'
import { viewRoutes } from './backend/views.ts'
import type { Step } from './clock.ts'
import { articleRoutes } from './cms/articles.ts'
import { contentRoutes } from './cms/content.ts'
import { controlRoutes } from './control/control.ts'
import { eventRoutes } from './events/events.ts'
import type { Route } from './http/router.ts'
import { linkRoutes } from './links/links.ts'
import { endingAuctions } from './live/auctions.ts'
import { stagedShows } from './live/onAir.ts'
import { liveRoutes } from './live/operations.ts'
import { mapRoutes } from './maps/maps.ts'
import { accountRoutes } from './marketplace/accounts.ts'
import { closingAuctions } from './marketplace/auctions.ts'
import { customerRoutes } from './marketplace/customers.ts'
import { listingRoutes } from './marketplace/listings.ts'
import { messageRoutes } from './marketplace/messages.ts'
import { ownListingRoutes } from './marketplace/ownListings.ts'
import { payoutRoutes } from './marketplace/payouts.ts'
import { reviewRoutes } from './marketplace/reviews.ts'
import { sessionRoutes } from './marketplace/session.ts'
import { uploadRoutes } from './marketplace/uploads.ts'
import { userRoutes } from './marketplace/users.ts'
import { carrierRoutes } from './media/carriers.ts'
import { fileRoutes } from './media/files.ts'
import { labelRoutes as labelPageRoutes } from './media/labels.ts'
import { pictureRoutes } from './media/pictures.ts'
import { dueSteps } from './orders/due.ts'
import { orderRoutes } from './orders/orders.ts'
import { cardRoutes } from './payments/cards.ts'
import { checkoutRoutes } from './payments/checkout.ts'
import { intentRoutes } from './payments/confirm.ts'
import { klarnaRoutes } from './payments/klarna.ts'
import { payoutRoutes as payoutPageRoutes } from './payments/payout.ts'
import { portalRoutes } from './payments/portal.ts'
import { setupIntentRoutes } from './payments/setupIntents.ts'
import { tokenRoutes } from './payments/tokens.ts'
import { verifyRoutes } from './payments/verify.ts'
import { broadcastRoutes } from './realtime/broadcasts.ts'
import { searchRoutes } from './search/search.ts'
import type { Services } from './services.ts'
import { videoTokenRoutes } from './video/tokens.ts'

/** Everything that is served: a new file of routes is one more line here. */
export const routes: readonly Route[] = [
  ...controlRoutes,
  ...sessionRoutes,
  ...userRoutes,
  ...accountRoutes,
  ...uploadRoutes,
  ...listingRoutes,
  ...ownListingRoutes,
  ...reviewRoutes,
  ...orderRoutes,
  ...messageRoutes,
  ...pictureRoutes,
  ...carrierRoutes,
  ...labelPageRoutes,
  ...fileRoutes,
  ...settingRoutes,
  ...backendAccountRoutes,
  ...followRoutes,
  ...viewRoutes,
  ...invoiceRoutes,
  ...membershipRoutes,
  ...paymentRoutes,
  ...purchaseRoutes,
  ...estimateRoutes,
  ...offerRoutes,
  ...bidRoutes,
  ...labelRoutes,
  ...liveOrderRoutes,
  ...showRoutes,
  ...shellBidRoutes,
  ...liveRoutes,
  ...videoTokenRoutes,
  ...orderMailRoutes,
  ...fileSignatureRoutes,
  ...shippingRateRoutes,
  ...couponRoutes,
  ...customerRoutes,
  ...payoutRoutes,
  ...cardRoutes,
  ...intentRoutes,
  ...klarnaRoutes,
  ...setupIntentRoutes,
  ...tokenRoutes,
  ...checkoutRoutes,
  ...portalRoutes,
  ...verifyRoutes,
  ...payoutPageRoutes,
  ...contentRoutes,
  ...articleRoutes,
  ...linkRoutes,
  ...eventRoutes,
  ...mapRoutes,
  ...searchRoutes,
  ...broadcastRoutes,
]

/** What waits for its time, as the data stand now. */
export const waitingSteps = (services: Services): Step[] => [
  ...closingAuctions(services.store),
  ...dueSteps(services),
  ...stagedShows(services.store),
  ...endingAuctions(services),
]
