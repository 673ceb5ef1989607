import { store } from '../main.ts'
import { selectIsSignedIn } from '../navigation/session.ts'
import { getCurrentUser } from '../store/currentUser.ts'

/** Loads the person's record and resets the badge; without a person there is nothing to load. */
export function refreshCurrentUser() {
  if (selectIsSignedIn(store.getState())) store.dispatch(getCurrentUser(true))
}
