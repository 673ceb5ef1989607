import { accountWatcher } from './account.ts'
import { appWatcher } from './app.ts'
import { askListingInformationWatcher } from './askListingInformation.ts'
import { currentUserWatcher } from './currentUser.ts'
import { informationWatcher } from './information.ts'
import { listingWatcher } from './listing.ts'
import { listingsWatcher } from './listings.ts'
import { membershipWatcher } from './membership.ts'
import { messagesWatcher } from './messages.ts'
import { remindersWatcher } from './reminders.ts'
import { signInWatcher } from './signIn.ts'
import { signUpWatcher } from './signUp.ts'
import { userWatcher } from './user.ts'
import type { AppWatcher } from './watcher.ts'
import { wishlistWatcher } from './wishlist.ts'

/** One line a feature; they start in this order. */
export const watchers: readonly AppWatcher[] = [
  appWatcher,
  userWatcher,
  currentUserWatcher,
  accountWatcher,
  signInWatcher,
  signUpWatcher,
  listingWatcher,
  listingsWatcher,
  wishlistWatcher,
  messagesWatcher,
  askListingInformationWatcher,
  informationWatcher,
  membershipWatcher,
  remindersWatcher,
]
