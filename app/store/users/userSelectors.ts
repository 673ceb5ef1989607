import { weakMapMemoize } from '@reduxjs/toolkit'
import { isGone } from '../../domain/records/entities.ts'
import type { User } from '../../domain/records/records.ts'
import { getSellerRating } from '../../domain/users/sellerRating.ts'
import type { RootState } from '../root.ts'
import { selectMyUser } from './currentUserSelectors.ts'

/** Selectors of anybody, made for the person's id. */
const ofUser =
  <T>(read: (user: User | undefined) => T) =>
  (id: string) =>
  (state: RootState) =>
    read(state.entities.users[id])

export const selectIsGone = ofUser(isGone)
export const selectUserIsVerified = ofUser(user => user?.metadata?.verified ?? false)
export const selectUserProfilePicture = ofUser(user => user?.profilePicture)
export const selectRatingAverage = ofUser(user => getSellerRating(user).averageRating)
/** Of a seller, by buyers. Their record counts them later, those of long ago among them. */
export const selectReviewsTotalItems = (id: string) => (state: RootState) =>
  Math.max(
    getSellerRating(state.entities.users[id]).numberOfComments,
    state.user.pages[id]?.reviewsIdsOfProvider.length ?? 0,
  )
/** Of anybody, also what sellers say of a buyer. */
export const selectNumberOfReviews = (id: string) => (state: RootState) => {
  const { reviewsIdsOfProvider = [], reviewsIdsOfCustomer = [] } = state.user.pages[id] ?? {}
  return Math.max(
    selectReviewsTotalItems(id)(state),
    reviewsIdsOfProvider.length + reviewsIdsOfCustomer.length,
    (id === selectMyUser(state).id && state.myUser.numberOfReviews) || 0,
  )
}

export const selectIsStoredAsFollowed = (id: string) => (state: RootState) =>
  selectMyUser(state).publicData?.followed?.includes(id) ?? false
export const selectFollowsSomebody = (state: RootState) =>
  selectMyUser(state).publicData?.followed?.some(id => !selectIsGone(id)(state)) ?? false
/** As a follow button shows it. */
export const selectIsFollowed = (id: string) => (state: RootState) =>
  state.myUser.followWishes[id] ?? selectIsStoredAsFollowed(id)(state)
/** Whether there is somebody to follow: nobody follows themselves. */
export const selectIsToFollow = (id?: string) => (state: RootState) =>
  id !== undefined && id !== selectMyUser(state).id && !selectIsFollowed(id)(state)
/** Whether somebody whom the person follows has published since they last looked. */
export const selectHasNews = (id: string) => (state: RootState) =>
  (selectMyUser(state).metadata?.badgesByUsers?.[id] ?? 0) > 0
/** With the signed-in person, as soon as they press the button. */
export const selectNumberOfFollowers = (id: string) => (state: RootState) => {
  const stored = state.entities.users[id]?.numberOfFollowers ?? 0
  const change = Number(selectIsFollowed(id)(state)) - Number(selectIsStoredAsFollowed(id)(state))
  return Math.max(0, stored + change)
}

const profileOf = weakMapMemoize((user: User | undefined, isLoading: boolean) => ({
  user,
  isLoading,
  ...getSellerRating(user),
}))
/** What a menu or a header says of a person; `user` is absent until it is loaded. */
export const selectUser = (id: string) => (state: RootState) =>
  profileOf(state.entities.users[id], state.user.isFetchingUser[id] ?? false)

/** Half hours of live time that cost nothing. Only the person's own device knows them. */
export const selectUserFreePods = (id: string) => (state: RootState) => {
  const { id: myId, privateData } = selectMyUser(state)
  return (id === myId && privateData?.userFreePods) || 0
}
