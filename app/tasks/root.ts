import { accountWatcher } from './account.ts'
import { appWatcher } from './app.ts'
import { currentUserWatcher } from './currentUser.ts'
import { informationWatcher } from './information.ts'
import { listingsWatcher } from './listings.ts'
import { membershipWatcher } from './membership.ts'
import { remindersWatcher } from './reminders.ts'
import { signInWatcher } from './signIn.ts'
import { signUpWatcher } from './signUp.ts'
import { userWatcher } from './user.ts'
import type { AppWatcher } from './watcher.ts'

/** One line a feature; they start in this order. */
export const watchers: readonly AppWatcher[] = [
  appWatcher,
  userWatcher,
  currentUserWatcher,
  accountWatcher,
  signInWatcher,
  signUpWatcher,
  listingsWatcher,
  informationWatcher,
  membershipWatcher,
  remindersWatcher,
]
