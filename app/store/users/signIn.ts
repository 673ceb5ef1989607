/*
 * Tracks how a sign-in is going and whether somebody is signed in. Each of the three ways in has
 * its own request action and loading flag, while all share one success and one failure action.
 * Facebook or Apple may instead hand over a person's data, which is kept here with the `idpToken`
 * and leaves nobody signed in. The token also changes when a session is restored or deleted.
 */
import { action } from '../actions.ts'
import { idle, reducer, type Operation, type StoredError } from '../reducer.ts'
import { authSucceeded, deleteToken, restoreToken } from '../session.ts'

export interface FacebookData {
  readonly email: string
  readonly firstName: string
  readonly lastName: string
}
export interface AppleData extends FacebookData {
  readonly userId: string
  /**
   * Typed as the literal `true`, so an object with `false` or a plain boolean here does not
   * compile.
   */
  readonly emailVerified: true
}
export interface AppleUser extends FacebookData {
  readonly userId: string
  readonly idpToken: string
}
export interface Credentials {
  readonly email: string
  readonly password: string
  readonly username?: string
  readonly isFromSignUpDirectly?: boolean
}

export const initStateSignInScreen = action('INIT_STATE_SIGN_IN_REQUESTED')
export const initAuthentication = action('AUTH_REQUESTED', (payload: Credentials) => ({ payload }))
export const initAuthenticationWithFacebook = action(
  'AUTH_FACEBOOK_REQUESTED',
  (payload: { access_token: string }) => ({
    payload,
  }),
)
export const initAuthenticationWithAppleSignIn = action('AUTH_APPLE_SIGNIN_REQUESTED', (payload: AppleUser) => ({
  payload,
}))
/** The message of a sign-in that got a session but not the person's record. */
export const RECORD_UNREAD = 'SignIn formError'
/**
 * The error left out becomes null in the state: a failure with only `fbError` also clears an
 * earlier `error`.
 */
export const authFailed = action('AUTH_FAILED', (why: { error?: StoredError; fbError?: StoredError }) => why)
export const facebookDataRetrieved = action(
  'USER_FACEBOOK_DATA_RETRIEVED',
  (fbData: FacebookData, idpToken: string) => ({
    fbData,
    idpToken,
  }),
)
export const appleDataRetrieved = action('USER_APPLE_DATA', (appleData: AppleData, idpToken: string) => ({
  appleData,
  idpToken,
}))

export interface SignInState extends Operation {
  readonly isFBAuthLoading: boolean
  readonly isAppleAuthLoading: boolean
  readonly fbError: StoredError | null
  /** Only tells that somebody is signed in; the session itself lives in the token store. */
  readonly token?: string | true | null
  readonly fbData?: FacebookData
  readonly appleData?: AppleData
  readonly idpToken?: string
}

/**
 * Has no `token` key, so resetting the screen with it leaves a signed-in person signed in.
 * Handlers that must end that add `token: null` themselves.
 */
const fresh = { ...idle, isFBAuthLoading: false, isAppleAuthLoading: false, fbError: null }
/**
 * Success and failure clear all three flags, whichever way in was running.
 */
const ended = { isLoading: false, isFBAuthLoading: false, isAppleAuthLoading: false }
/** One way in takes the place of another that still runs. */
const started = { ...ended, error: null, fbError: null, result: null }

/**
 * If Facebook is tried while a password sign-in runs, `isLoading` turns false and
 * `isFBAuthLoading` true. When data is retrieved, `type` is taken off the action so that only its
 * data enters the state.
 */
export const signInScreen = reducer<SignInState>(fresh, ({ on, reset }) => [
  on(initStateSignInScreen, () => fresh),
  on(initAuthentication, () => ({ ...started, isLoading: true })),
  on(initAuthenticationWithFacebook, () => ({ ...started, isFBAuthLoading: true })),
  on(initAuthenticationWithAppleSignIn, () => ({ ...started, isAppleAuthLoading: true })),
  on(authSucceeded, (_, { token }) => ({ ...ended, error: null, fbError: null, result: 'success', token })),
  on(authFailed, (_, { error = null, fbError = null }) => ({ ...ended, error, fbError, result: 'failure' })),
  on(restoreToken, (_, { token }) => ({ token })),
  on([facebookDataRetrieved, appleDataRetrieved], (_, { type: _type, ...data }) => ({
    ...fresh,
    token: null,
    ...data,
  })),
  reset(deleteToken, () => ({ ...fresh, token: null })),
])
