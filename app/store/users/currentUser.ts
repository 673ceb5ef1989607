import type { Data } from '../../domain/records/records.ts'
import { action, type ActionOf } from '../actions.ts'
import type { Ids } from '../paging.ts'
import { failure, idle, reducer, type Operation, type Result, type StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'
import { withoutWishes, withWish, type Wishes } from '../wishes.ts'
import { resetState } from './user.ts'

type FollowedList = 'followedUsersToView' | 'followedUsersInLiveToView'

export const getCurrentUser = action('GET_CURRENT_USER_REQUESTED', (canResetBadge = false) => ({
  payload: { canResetBadge },
}))
/** Reads the counts of what waits for the person. */
export const refreshMyUser = action('REFRESH_MY_USER')
/** The record was read, or could not be: whoever waits for it may go on. */
export const userDataFetched = action('USER_DATA_FETCHED')
export const currentUserLoaded = action('GET_CURRENT_USER_SUCCESS', (counts: Counts) => counts)
export const currentUserFailed = failure('GET_CURRENT_USER_FAIL')
export const myUserReset = action('MY_USER_INIT')
/** By hand, or because the session is no longer good. */
export const logOut = action('LOGOUT_CURRENT_USER', (isSessionLost = false) => ({ isSessionLost }))

export const emailForm: FormRoute = ['UpdateCurrentUserEmail']
export const usernameForm: FormRoute = ['UpdateCurrentUserName']
export const passwordForm: FormRoute = ['UpdateCurrentUserPassword']
export const updateMyEmail = action(
  'UPDATE_CURRENT_USER_EMAIL_REQUESTED',
  (email: string, currentPassword: string) => ({ payload: { email, currentPassword }, form: emailForm }),
)
export const updateMyUserName = action('UPDATE_CURRENT_USERNAME_REQUESTED', (username: string) => ({
  payload: { username },
  form: usernameForm,
}))
export const updateMyPassword = action(
  'UPDATE_CURRENT_USER_PASSWORD_REQUESTED',
  (newPassword: string, currentPassword: string) => ({
    payload: { newPassword, currentPassword },
    form: passwordForm,
  }),
)
type Change = ActionOf<typeof updateMyEmail | typeof updateMyUserName | typeof updateMyPassword>
export const currentUserUpdated = action('UPDATE_CURRENT_USER_SUCCESS', (request: Change) => ({ request }))
export const currentUserUpdateFailed = action('UPDATE_CURRENT_USER_FAIL', (error: StoredError, request: Change) => ({
  error,
  request,
}))

export const cardsForm: FormRoute = ['PaymentMethod']
/** Keeps a card in place of the saved one. */
export const attachPaymentMethod = action('ATTACH_PAYMENT_METHOD_REQUESTED', (paymentMethodId: string) => ({
  payload: { paymentMethodId },
  form: cardsForm,
}))
export const detachPaymentMethod = action('DETACH_PAYMENT_METHOD_REQUESTED', (paymentMethodId: string) => ({
  payload: { paymentMethodId },
  form: cardsForm,
}))
type CardChange = ActionOf<typeof attachPaymentMethod | typeof detachPaymentMethod>
export const paymentMethodAttached = action('ATTACH_PAYMENT_METHOD_SUCCESS', (request: CardChange) => ({ request }))
export const paymentMethodDetached = action('FETCH_MY_CARD_PAYMENT_METHODS_SUCCESS', (request: CardChange) => ({
  request,
}))
export const paymentMethodFailed = action(
  'FETCH_MY_CARD_PAYMENT_METHODS_ERROR',
  (error: StoredError, request: CardChange) => ({ error, request }),
)

/** Shows at once what a button will ask for when no further press of it comes. */
export const wishToFollow = action('FOLLOW_USER_WISHED', (followedId: string, isFollowed: boolean) => ({
  payload: { followedId, isFollowed },
}))
/** Follows somebody, or no longer; `isByItself` where no button was pressed. */
export const followUser = action(
  'FOLLOW_USER_REQUESTED',
  (followedId: string, isFollowed: boolean, isByItself = false) => ({
    payload: { followedId, isFollowed, isByItself },
  }),
)
export const userFollowed = action('FOLLOW_USER_SUCCESS', (followedId: string, isFollowed: boolean) => ({
  followedId,
  isFollowed,
}))
export const followFailed = action(
  'FOLLOW_USER_FAIL',
  (error: StoredError, followedId: string, isFollowed: boolean) => ({ error, followedId, isFollowed }),
)
export const resetFollowContentBadge = action('RESET_FOLLOW_CONTENT_BADGE_REQUESTED', (followedId: string) => ({
  payload: { followedId },
}))
export const fetchFollowedUsers = action(
  'FETCH_FOLLOWED_USERS_REQUESTED',
  (resourceName: FollowedList = 'followedUsersToView', filter: Data = {}, sort = '') => ({
    payload: { resourceName, filter, sort },
  }),
)
export const followedUsersLoaded = action(
  'FETCH_FOLLOWED_USERS_SUCCESS',
  (resourceName: FollowedList, followedUsersToView: Ids) => ({ resourceName, followedUsersToView }),
)

/** Absent until they have been read. */
interface Counts {
  readonly numberOfListingsPublished?: number
  readonly numberOfReviews?: number
}

/** Operations on the signed-in person's record, which itself is `myUser` of `entities`. */
export interface CurrentUserState extends Operation, Counts {
  readonly attachPaymentMethodResult: Result
  readonly isLoadingFollowUser: boolean
  readonly errorFollowUser: StoredError | null
  readonly resultFollowUser: Result
  readonly followWishes: Wishes
  readonly followedUsersToView: Ids
  readonly followedUsersInLiveToView: Ids
}

const operations = {
  ...idle,
  attachPaymentMethodResult: null,
  isLoadingFollowUser: false,
  errorFollowUser: null,
  resultFollowUser: null,
}
const initial: CurrentUserState = {
  ...operations,
  followWishes: {},
  followedUsersToView: [],
  followedUsersInLiveToView: [],
}

export const myUser = reducer(initial, ({ on, operation }) => [
  operation({
    request: getCurrentUser,
    success: currentUserLoaded,
    failure: currentUserFailed,
    take: ['numberOfListingsPublished', 'numberOfReviews'],
  }),
  operation({
    request: [attachPaymentMethod, detachPaymentMethod],
    success: paymentMethodDetached,
    failure: paymentMethodFailed,
  }),
  on(attachPaymentMethod, () => ({ attachPaymentMethodResult: null })),
  on(paymentMethodAttached, () => ({ isLoading: false, error: null, attachPaymentMethodResult: 'success' })),
  operation({
    request: followUser,
    success: userFollowed,
    failure: followFailed,
    names: ['isLoadingFollowUser', 'errorFollowUser', 'resultFollowUser'],
  }),
  on([wishToFollow, followUser], ({ followWishes }, { payload }) => ({
    followWishes: withWish(followWishes, payload.followedId, payload.isFollowed),
  })),
  on([userFollowed, followFailed], ({ followWishes }, { followedId, isFollowed }) => ({
    followWishes: withoutWishes(followWishes, { [followedId]: isFollowed }),
  })),
  on(followedUsersLoaded, (_, { resourceName, followedUsersToView }) => ({ [resourceName]: followedUsersToView })),
  on(myUserReset, () => idle),
  on(resetState, () => operations),
])
