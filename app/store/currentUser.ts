import type { Ids } from './paging.ts'
import { idle, reducer, type Operation, type Result } from './reducer.ts'

/** Operations on the signed-in person's record, which itself is `myUser` of `entities`. */
export interface CurrentUserState extends Operation {
  readonly isLoadingStripeAccountLink: boolean
  readonly stripeAccountLink: string | null
  readonly attachPaymentMethodResult: Result
  readonly isLoadingFollowUser: boolean
  readonly resultFollowUser: Result
  /** The warning about the payout account was seen in this run. */
  readonly hasConsultedStripeWarning: boolean
  readonly numberOfListingsPublished: number
  readonly numberOfReviews: number
  readonly followedUsersToView: Ids
  readonly followedUsersInLiveToView: Ids
}

const operations = {
  ...idle,
  isLoadingStripeAccountLink: false,
  stripeAccountLink: null,
  attachPaymentMethodResult: null,
  isLoadingFollowUser: false,
  resultFollowUser: null,
}
const initial: CurrentUserState = {
  ...operations,
  hasConsultedStripeWarning: false,
  numberOfListingsPublished: 0,
  numberOfReviews: 0,
  followedUsersToView: [],
  followedUsersInLiveToView: [],
}

export const myUser = reducer(initial, () => [])
