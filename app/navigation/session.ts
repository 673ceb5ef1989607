/*
 * Somebody counts as signed in while the token is neither null nor undefined.
 */
import type { RootState } from '../store/root.ts'

export const selectToken = (state: RootState) => state.SignInScreen.token ?? null
export const selectIsSignedIn = (state: RootState) => selectToken(state) !== null
