import { store } from '../main.ts'
import { selectCurrentUserIsSignedIn } from '../store/currentUserSelectors.ts'
import { getCurrentUser } from '../store/currentUser.ts'

/** Loads the person's record and resets the badge; without a person there is nothing to load. */
export function refreshCurrentUser() {
  if (selectCurrentUserIsSignedIn(store.getState())) store.dispatch(getCurrentUser(true))
}
