import { store } from '../main.ts'
import { getCurrentUser } from '../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../store/users/currentUserSelectors.ts'

/** Loads the person's record and resets the badge; without a person there is nothing to load. */
export function refreshCurrentUser() {
  if (selectCurrentUserIsSignedIn(store.getState())) store.dispatch(getCurrentUser(true))
}
