import { weakMapMemoize } from '@reduxjs/toolkit'
import type { User } from '../domain/records.ts'
import { getSellerRating } from '../domain/sellerRating.ts'
import { selectMyUser } from './currentUserSelectors.ts'
import type { RootState } from './root.ts'

/** Selectors of anybody, made for the person's id. */
const ofUser =
  <T>(read: (user: User | undefined) => T) =>
  (id: string) =>
  (state: RootState) =>
    read(state.entities.users[id])

export const selectUserIsVerified = ofUser(user => user?.metadata?.verified ?? false)
export const selectUserProfilePicture = ofUser(user => user?.profilePicture)
export const selectRatingAverage = ofUser(user => getSellerRating(user).averageRating)
export const selectReviewsTotalItems = ofUser(user => getSellerRating(user).numberOfComments)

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
