import type { Data } from '../../domain/records/records.ts'
import { action, type ActionOf } from '../actions.ts'
import { paged, type Ids } from '../paging.ts'
import { failure, reducer, type Operation, type StoredError } from '../reducer.ts'
import { deleteToken } from '../session.ts'
import type { FormRoute } from '../submissions.ts'

/** A profile as it is written: only the keys to change. */
export interface ProfileChanges {
  readonly firstName?: string
  readonly lastName?: string
  readonly bio?: string
  readonly publicData?: Data
  readonly protectedData?: Data
  readonly privateData?: Data
}
export interface PickedPicture {
  readonly contentType: string
  readonly fileName: string
  readonly uri: string
}
interface Newcomer {
  readonly email: string
  readonly username: string
  readonly firstName: string
  readonly lastName: string
  readonly privateData: { readonly language: string }
}
interface Choices {
  readonly country: string
  readonly hasAcceptedNewsletter: boolean
}
export interface EmailSignUp extends Newcomer, Choices {
  readonly password: string
}
/** `idpToken` proves to the platform who the person is. */
export interface FacebookSignUp extends Newcomer, Choices {
  readonly idpToken: string
}
export interface AppleSignUp extends Newcomer {
  readonly userId: string
  readonly idpToken: string
  readonly protectedData: Choices
}
/** Whose page is asked for; a shop link knows only the username. */
interface Who {
  readonly id?: string | null
  readonly username?: string
}

/** Ends what account forms show of their last operation. */
export const resetState = action('RESET_STATE')
export const initUserState = action('USER_INIT_STATE')

export const fetchUser = action(
  'USER_FETCH_REQUESTED',
  /** The page of a plant shows only a few of its seller's others. */
  (id: string | null | undefined, username?: string, fetchedFromListingScreen = false) => ({
    payload: { id, username, fetchedFromListingScreen },
  }),
)
/** Reads only what a person says of themselves, such as whether they are live. */
export const refreshUser = action('USER_REFRESH_REQUESTED', (userId: string) => ({ userId }))
/** `username` is that of the request. What is left out stays as it was. */
export const userLoaded = action(
  'USER_FETCH_SUCCESS',
  (found: Partial<UserPage> & { readonly userId: string; readonly username?: string }) => found,
)
export const userFailed = action('USER_FETCH_ERROR', (error: StoredError, who: Who) => ({ error, who }))

export const fetchUserListings = action(
  'USER_LISTINGS_FETCH_REQUESTED',
  (payload: { userId: string; isNewSearch?: boolean; showUnsold?: boolean; forceReload?: boolean }) => ({ payload }),
)
export const userListingsLoaded = action(
  'USER_LISTINGS_FETCH_SUCCESS',
  (
    found: Pick<UserPage, 'listingsToView' | 'numberOfItems' | 'hasNextPage' | 'listingsEndCursor'> & {
      readonly userId: string
      readonly isNewSearch?: boolean
    },
  ) => found,
)
export const userListingsFailed = action('USER_LISTINGS_FETCH_ERROR', (error: StoredError, userId: string) => ({
  error,
  userId,
}))
/** The listings held are good enough; nothing was asked for. */
export const userListingsKept = action('USER_LISTINGS_FETCH_INIT', (userId: string) => ({ userId }))

export const createUser = action('USER_CREATION_REQUESTED', (payload: EmailSignUp) => ({ payload }))
export const createUserWithFB = action('FB_USER_CREATION_REQUESTED', (payload: FacebookSignUp) => ({ payload }))
export const createUserWithApple = action('APPLE_USER_CREATION_REQUESTED', (payload: AppleSignUp) => ({ payload }))
export const userCreated = action('USERS_CREATION_SUCCESS')
/** Each sign-up form shows the error of its own name. */
export const userCreationFailed = action(
  'USERS_CREATION_ERROR',
  (why: { error: StoredError } | { fbError: StoredError } | { appleError: StoredError }): FormErrors => why,
)

export const updateUser = action(
  'USER_UPDATE_REQUESTED',
  (
    { form, ...payload }: { user?: ProfileChanges; form?: FormRoute } = {},
    profilePicture: PickedPicture | null = null,
    self = false,
    goBackOnSuccess = false,
    dontMergeDeviceTokens = false,
  ) => ({ payload, form, profilePicture, self, goBackOnSuccess, dontMergeDeviceTokens }),
)
/** What is new about orders was seen. */
export const clearBookingsBadge = () =>
  updateUser({ user: { privateData: { bookingsRequestBadge: 0, bookingsIncomeBadge: 0, bookingsOthersBadge: 0 } } })
export const clearMessagesBadge = () => updateUser({ user: { privateData: { messagesBadge: 0 } } })
type Update = ActionOf<typeof updateUser>
export const userUpdated = action('USER_UPDATE_SUCCESS', (request: Update) => ({ request }))
export const userUpdateFailed = action('USER_UPDATE_ERROR', (error: StoredError, request: Update) => ({
  error,
  request,
}))

/** Asks for the mail that resets a forgotten password. */
export const generateUserTmpCode = action('USER_GENERATE_TMP_CODE_REQUESTED', (email: string) => ({
  payload: { email },
}))
export const tmpCodeSent = action('USER_GENERATE_TMP_CODE_SUCCESS')
export const tmpCodeFailed = failure('USER_GENERATE_TMP_CODE_ERROR')
/** Ties this device's pushes to the signed-in person. */
export const addOneSignalAlias = action('ADD_ONESIGNAL_ALIAS_REQUESTED', (fromFetch = false) => ({
  payload: { fromFetch },
}))

/** What a user's page shows beside the user's record. */
export interface UserPage {
  readonly listingsToView: Ids
  readonly numberOfItems: number
  readonly reviewsIdsOfProvider: Ids
  readonly reviewsIdsOfCustomer: Ids
  readonly hasNextPage: boolean
  /** Number of the next page of listings to ask for. */
  readonly listingsEndCursor: number
}
interface FormErrors {
  readonly error?: StoredError | null
  readonly fbError?: StoredError | null
  readonly appleError?: StoredError | null
}
export interface UserState extends Operation, Required<FormErrors> {
  /** An e-mail or Facebook sign-up, or a password reset, runs. */
  readonly isFBLoading: boolean
  readonly isAppleLoading: boolean
  readonly isSavingPicture: boolean
  /** Pages being read, by user id, or by username where only that is known. */
  readonly isFetchingUser: Readonly<Record<string, boolean>>
  /** Why the last read of a page failed, under the same key. */
  readonly errorsOfUsers: Readonly<Record<string, StoredError | null>>
  /** Users of whom a page of listings is being read, by id. */
  readonly isLoadingListings: Readonly<Record<string, boolean>>
  /** Why the last page of somebody's listings did not come, by user id. */
  readonly errorsOfListings: Readonly<Record<string, StoredError | null>>
  readonly pages: Readonly<Record<string, UserPage>>
  /** Who a shop link's username turned out to be. */
  readonly idsByUsername: Readonly<Record<string, string>>
}

const started = { error: null, fbError: null, appleError: null, result: null }
const ended = { isLoading: false, isFBLoading: false, isAppleLoading: false }
const forms = { ...started, ...ended }
const operations = {
  ...forms,
  isSavingPicture: false,
  isFetchingUser: {},
  errorsOfUsers: {},
  isLoadingListings: {},
  errorsOfListings: {},
}
const unread: UserPage = {
  listingsToView: [],
  numberOfItems: 0,
  reviewsIdsOfProvider: [],
  reviewsIdsOfCustomer: [],
  hasNextPage: true,
  listingsEndCursor: 1,
}

const keyOf = ({ id, username }: Who) => id ?? username ?? ''
const without = <Kept>(flags: Readonly<Record<string, Kept>>, ...keys: (string | undefined)[]) =>
  Object.fromEntries(Object.entries(flags).filter(([key]) => !keys.includes(key)))
const changePage = ({ pages }: UserState, id: string, change: Partial<UserPage>) => ({
  pages: { ...pages, [id]: { ...(pages[id] ?? unread), ...change } },
})

export const user = reducer<UserState>({ ...operations, pages: {}, idsByUsername: {} }, ({ on, reset }) => [
  on([initUserState, resetState], () => forms),
  reset(deleteToken, ({ pages, idsByUsername }) => ({ ...operations, pages, idsByUsername })),

  on(updateUser, () => ({ ...started, isLoading: true })),
  on([createUser, createUserWithFB, generateUserTmpCode], () => ({ ...started, isFBLoading: true })),
  on(createUserWithApple, () => ({ ...started, isAppleLoading: true })),
  on([userUpdated, userCreated, tmpCodeSent], () => ({ ...started, ...ended, result: 'success' })),
  on(
    [userUpdateFailed, userCreationFailed, tmpCodeFailed],
    (_, { error = null, fbError = null, appleError = null }: FormErrors) => ({
      ...ended,
      error,
      fbError,
      appleError,
      result: 'failure',
    }),
  ),
  on(updateUser, ({ isSavingPicture }, { profilePicture }) => ({
    isSavingPicture: isSavingPicture || profilePicture !== null,
  })),
  on([userUpdated, userUpdateFailed], ({ isSavingPicture }, { request }) => ({
    isSavingPicture: isSavingPicture && request.profilePicture === null,
  })),

  on(fetchUser, ({ isFetchingUser, errorsOfUsers }, { payload, isQuiet }) => ({
    isFetchingUser: { ...isFetchingUser, [keyOf(payload)]: true },
    errorsOfUsers: isQuiet ? errorsOfUsers : { ...errorsOfUsers, [keyOf(payload)]: null },
  })),
  on(userLoaded, (now, { type: _type, userId, username, ...page }) => ({
    isFetchingUser: without(now.isFetchingUser, userId, username),
    errorsOfUsers: without(now.errorsOfUsers, userId, username),
    idsByUsername: username ? { ...now.idsByUsername, [username]: userId } : now.idsByUsername,
    ...changePage(now, userId, page),
  })),
  on(userFailed, ({ isFetchingUser, errorsOfUsers }, { who, error }) => ({
    isFetchingUser: without(isFetchingUser, keyOf(who)),
    errorsOfUsers: { ...errorsOfUsers, [keyOf(who)]: error },
  })),

  on(fetchUserListings, (now, { payload: { userId, forceReload }, isQuiet }) => ({
    isLoadingListings: { ...now.isLoadingListings, [userId]: true },
    errorsOfListings: isQuiet ? now.errorsOfListings : { ...now.errorsOfListings, [userId]: null },
    ...(forceReload && changePage(now, userId, { listingsToView: [] })),
  })),
  on(userListingsLoaded, (now, { type: _type, userId, isNewSearch, listingsToView, ...paging }) => ({
    isLoadingListings: without(now.isLoadingListings, userId),
    errorsOfListings: without(now.errorsOfListings, userId),
    ...changePage(now, userId, {
      ...paging,
      listingsToView: paged(now.pages[userId]?.listingsToView ?? [], listingsToView, isNewSearch),
    }),
  })),
  on([userListingsFailed, userListingsKept], ({ isLoadingListings }, { userId }) => ({
    isLoadingListings: without(isLoadingListings, userId),
  })),
  on(userListingsFailed, ({ errorsOfListings }, { userId, error }) => ({
    errorsOfListings: { ...errorsOfListings, [userId]: error },
  })),
])
