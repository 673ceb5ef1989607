import { idle, reducer, type Operation, type Result, type StoredError } from './reducer.ts'

/** Addresses of the hosted pages where a plan is bought and managed. */
export interface MembershipState extends Operation {
  readonly checkoutSessionUrl: string | null
  readonly isLoadingPortalSession: boolean
  readonly errorPortalSession: StoredError | null
  readonly resultPortalSession: Result
  readonly portalSessionUrl: string | null
}

const initial: MembershipState = {
  ...idle,
  checkoutSessionUrl: null,
  isLoadingPortalSession: false,
  errorPortalSession: null,
  resultPortalSession: null,
  portalSessionUrl: null,
}

export const membershipScreen = reducer(initial, () => [])
