import type { MyUser } from '../records/records.ts'

export const MEMBERSHIP_FREE = 'freePlan'
export const MEMBERSHIP_STARTER = 'starterPlan'
export const MEMBERSHIP_VERIFIED = 'premiumPlan'
export const MEMBERSHIP_INTL = 'internationalSellerPlan'

export const paidPlans = [MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED, MEMBERSHIP_INTL] as const

type Member = Pick<MyUser, 'privateData'> | null | undefined

/** The paid plan that counts: a stored plan id is worth nothing without its customer at the payment provider. */
export const getPaidPlan = (user: Member) => {
  const { stripeCustomerId, membershipPlanId } = user?.privateData ?? {}
  return stripeCustomerId ? paidPlans.find(plan => plan === membershipPlanId) : undefined
}

export const getIsMember = (user: Member) => getPaidPlan(user) !== undefined
export const getIsStarterMember = (user: Member) => getPaidPlan(user) === MEMBERSHIP_STARTER
export const getIsPremiumMember = (user: Member) => getPaidPlan(user) === MEMBERSHIP_VERIFIED
export const getIsInternationalSellerMember = (user: Member) => getPaidPlan(user) === MEMBERSHIP_INTL
