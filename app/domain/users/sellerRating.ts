import type { User } from '../records/records.ts'

/** Fewer reviews say little: no average is shown of them. */
export const MIN_REVIEWS_TO_SHOW_AVERAGE_RATE = 3

/** How many reviews a person has, and their average as a text with one decimal once there are enough. */
export const getSellerRating = (user: Pick<User, 'metadata'> | undefined) => {
  const { starVouchNumberOfReviews: numberOfComments = 0, starVouchTotalRating: total = 0 } = user?.metadata ?? {}
  const isShown = numberOfComments >= MIN_REVIEWS_TO_SHOW_AVERAGE_RATE
  return {
    numberOfComments,
    averageRating: isShown ? (Math.round((total * 10) / numberOfComments) / 10).toFixed(1) : undefined,
  }
}
