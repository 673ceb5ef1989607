import { accountRoutes as backendAccountRoutes } from './backend/accounts.ts'
import { followRoutes } from './backend/follows.ts'
import { membershipRoutes } from './backend/membership.ts'
import { settingRoutes } from './backend/settings.ts'
import type { Step } from './clock.ts'
import { articleRoutes } from './cms/articles.ts'
import { contentRoutes } from './cms/content.ts'
import { controlRoutes } from './control/control.ts'
import { eventRoutes } from './events/events.ts'
import type { Route } from './http/router.ts'
import { linkRoutes } from './links/links.ts'
import { mapRoutes } from './maps/maps.ts'
import { accountRoutes } from './marketplace/accounts.ts'
import { closingAuctions } from './marketplace/auctions.ts'
import { listingRoutes } from './marketplace/listings.ts'
import { reviewRoutes } from './marketplace/reviews.ts'
import { sessionRoutes } from './marketplace/session.ts'
import { uploadRoutes } from './marketplace/uploads.ts'
import { userRoutes } from './marketplace/users.ts'
import { pictureRoutes } from './media/pictures.ts'
import { dueSteps } from './orders/due.ts'
import { orderRoutes } from './orders/orders.ts'
import { checkoutRoutes } from './payments/checkout.ts'
import { portalRoutes } from './payments/portal.ts'
import type { Store } from './store.ts'

/** Everything that is served: a new file of routes is one more line here. */
export const routes: readonly Route[] = [
  ...controlRoutes,
  ...sessionRoutes,
  ...userRoutes,
  ...accountRoutes,
  ...uploadRoutes,
  ...listingRoutes,
  ...reviewRoutes,
  ...orderRoutes,
  ...pictureRoutes,
  ...settingRoutes,
  ...backendAccountRoutes,
  ...followRoutes,
  ...membershipRoutes,
  ...checkoutRoutes,
  ...portalRoutes,
  ...contentRoutes,
  ...articleRoutes,
  ...linkRoutes,
  ...eventRoutes,
  ...mapRoutes,
]

/** What waits for its time, as the data stand now. */
export const waitingSteps = (store: Store): Step[] => [...closingAuctions(store), ...dueSteps(store)]
