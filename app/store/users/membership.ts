/*
 * Keeps the addresses of two hosted pages, one where a plan is bought and one where it is managed,
 * along with how the request for each is going. A request action starts an operation, its success
 * action brings the address, and its failure action the error. The checkout uses the operation
 * fields the state inherits and the portal has three of its own, so the two are told apart when
 * both run.
 */
import { action } from '../actions.ts'
import { failure, idle, reducer, type Operation, type Result, type StoredError } from '../reducer.ts'

export const fetchMembershipCheckoutSession = action(
  'MEMBERSHIP_CHECKOUT_SESSION_REQUESTED',
  (planId: string, isAnnually: boolean) => ({ payload: { planId, isAnnually } }),
)
export const initMembershipCheckoutSession = action('MEMBERSHIP_CHECKOUT_SESSION_INIT')
export const checkoutSessionLoaded = action('MEMBERSHIP_CHECKOUT_SESSION_SUCCESS', (checkoutSessionUrl: string) => ({
  checkoutSessionUrl,
}))
export const checkoutSessionFailed = failure('MEMBERSHIP_CHECKOUT_SESSION_ERROR')
/**
 * Called with no argument, or without the flag, it asks with `isSubscriptionUpdate` false.
 */
export const fetchMembershipPortalSession = action(
  'MEMBERSHIP_PORTAL_SESSION_REQUESTED',
  ({ isSubscriptionUpdate = false } = {}) => ({ payload: { isSubscriptionUpdate } }),
)
export const portalSessionLoaded = action('MEMBERSHIP_PORTAL_SESSION_SUCCESS', (portalSessionUrl: string) => ({
  portalSessionUrl,
}))
export const portalSessionFailed = failure('MEMBERSHIP_PORTAL_SESSION_ERROR')
/** A plan may have been bought, changed or ended there. */
export const hostedPageLeft = action('MEMBERSHIP_HOSTED_PAGE_LEFT')

/** Addresses of the hosted pages where a plan is bought and managed. */
export interface MembershipState extends Operation {
  readonly checkoutSessionUrl: string | null
  /**
   * These three stand for the portal request alone; their names must match those given to
   * `operation` below.
   */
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

/**
 * Besides its operation, a new checkout request has a handler that drops the old address, so no
 * screen can open it while the next one is awaited. The init action does the same and also puts
 * the checkout back to idle.
 */
export const membershipScreen = reducer(initial, ({ on, operation }) => [
  operation({
    request: fetchMembershipCheckoutSession,
    success: checkoutSessionLoaded,
    failure: checkoutSessionFailed,
    take: ['checkoutSessionUrl'],
  }),
  on(fetchMembershipCheckoutSession, () => ({ checkoutSessionUrl: null })),
  on(initMembershipCheckoutSession, () => ({ ...idle, checkoutSessionUrl: null })),
  operation({
    request: fetchMembershipPortalSession,
    success: portalSessionLoaded,
    failure: portalSessionFailed,
    take: ['portalSessionUrl'],
    names: ['isLoadingPortalSession', 'errorPortalSession', 'resultPortalSession'],
  }),
  // Each address is good for one visit.
  on([fetchMembershipPortalSession, hostedPageLeft], () => ({ portalSessionUrl: null, resultPortalSession: null })),
])
