import type { Data } from '../../domain/records/records.ts'
import { MEMBERSHIP_FREE } from '../../domain/users/membership.ts'
import type { RootState } from '../root.ts'

export const selectMyUser = (state: RootState) => state.entities.myUser

/** Whether somebody is signed in. Their record may come a little later: until then the selectors below find nothing. */
export const selectCurrentUserIsSignedIn = (state: RootState) => (state.SignInScreen.token ?? null) !== null

export const selectCurrentUserId = (state: RootState) => selectMyUser(state).id ?? ''
/** Whether somebody is surely another person: who is signed in is not known before their record is there. */
export const selectIsSomebodyElse = (id: string) => (state: RootState) => {
  const myId = selectCurrentUserId(state)
  return id !== '' && id !== myId && (myId !== '' || !selectCurrentUserIsSignedIn(state))
}
export const selectCurrentUserUserName = (state: RootState) => selectMyUser(state).metadata?.username ?? ''
export const selectCurrentUserDisplayName = (state: RootState) => selectMyUser(state).displayName ?? ''
export const selectCurrentUserProfilePicture = (state: RootState) => selectMyUser(state).profilePicture ?? ''
export const selectCurrentUserFirstName = (state: RootState) => selectMyUser(state).firstName
export const selectCurrentUserEmail = (state: RootState) => selectMyUser(state).email
export const selectCurrentUserPhoneNumber = (state: RootState) => selectMyUser(state).protectedData?.phoneNumber
export const selectCurrentUserCountry = (state: RootState) => selectMyUser(state).protectedData?.country
export const selectCurrentUserSavedAddress = (state: RootState) => selectMyUser(state).protectedData?.address ?? null
/** The plan as stored; whether it is in force also depends on the plan's customer. */
export const selectCurrentUserMembership = (state: RootState) =>
  selectMyUser(state).privateData?.membershipPlanId ?? MEMBERSHIP_FREE
export const selectCurrentUserIsVerified = (state: RootState) => Boolean(selectMyUser(state).metadata?.verified)
export const selectCurrentUserHasAStripeAccount = (state: RootState) => Boolean(selectMyUser(state).stripeConnected)
export const selectCurrentUserHasDefaultPayment = (state: RootState) =>
  Boolean(selectMyUser(state).cardPaymentMethods?.length)
export const selectCurrentUserIsMuteNotificationSoundLive = (state: RootState) =>
  Boolean(selectMyUser(state).protectedData?.isMuteNotificationSoundLive)
export const selectIsLoadingMyUserFetch = (state: RootState) => state.myUser.isLoading
export const selectIsLoadingUserUpdate = (state: RootState) => state.user.isLoading

/** Counts of what waits for the person; nothing in place of a zero. */
const countOf =
  (...names: readonly string[]) =>
  (state: RootState) => {
    const counts: Data = selectMyUser(state).privateData ?? {}
    return names.reduce((sum, name) => sum + Math.max(0, Number(counts[name]) || 0), 0) || undefined
  }
export const selectMessagesBadge = countOf('messagesBadge')
export const selectBookingsBadge = countOf('bookingsRequestBadge', 'bookingsIncomeBadge', 'bookingsOthersBadge')
