import { MEMBERSHIP_FREE } from '../domain/membership.ts'
import type { RootState } from './root.ts'

const myUser = (state: RootState) => state.entities.myUser

/** Whether somebody is signed in. Their record may come a little later: until then the selectors below find nothing. */
export const selectCurrentUserIsSignedIn = (state: RootState) => (state.SignInScreen.token ?? null) !== null

export const selectCurrentUserId = (state: RootState) => myUser(state).id ?? ''
export const selectCurrentUserUserName = (state: RootState) => (myUser(state).metadata?.username as string) ?? ''
export const selectCurrentUserDisplayName = (state: RootState) => myUser(state).displayName ?? ''
export const selectCurrentUserProfilePicture = (state: RootState) => myUser(state).profilePicture ?? ''
export const selectCurrentUserFirstName = (state: RootState) => myUser(state).firstName
export const selectCurrentUserEmail = (state: RootState) => myUser(state).email
export const selectCurrentUserPhoneNumber = (state: RootState) =>
  myUser(state).protectedData?.phoneNumber as string | undefined
export const selectCurrentUserCountry = (state: RootState) => myUser(state).protectedData?.country as string | undefined
export const selectCurrentUserSavedAddress = (state: RootState) => myUser(state).protectedData?.address ?? null
/** The plan as stored; whether it is in force also depends on the plan's customer. */
export const selectCurrentUserMembership = (state: RootState) =>
  (myUser(state).privateData?.membershipPlanId as string) ?? MEMBERSHIP_FREE
export const selectCurrentUserIsVerified = (state: RootState) => Boolean(myUser(state).metadata?.verified)
export const selectCurrentUserHasAStripeAccount = (state: RootState) => Boolean(myUser(state).stripeConnected)
export const selectCurrentUserHasDefaultPayment = (state: RootState) =>
  Boolean(myUser(state).cardPaymentMethods?.length)
export const selectCurrentUserIsMuteNotificationSoundLive = (state: RootState) =>
  Boolean(myUser(state).protectedData?.isMuteNotificationSoundLive)
export const selectIsLoadingMyUserFetch = (state: RootState) => state.myUser.isLoading
export const selectIsLoadingUserUpdate = (state: RootState) => state.user.isLoading
export const selectUserIsVerified = (id: string) => (state: RootState) =>
  Boolean(state.entities.users[id]?.metadata?.verified)
export const selectUserProfilePicture = (id: string) => (state: RootState) => state.entities.users[id]?.profilePicture
