import { expect, test } from 'vitest'
import { getIsMember, getIsStarterMember } from '../../domain/users/membership.ts'
import { t } from '../../i18n/t.ts'
import { getMembershipActiveSettings } from './activePlan.ts'

test.each([
  ['a starter', { stripeCustomerId: 'cus_1', membershipPlanId: 'starterPlan' }, true, 'Starter Plan'],
  ['a verified seller', { stripeCustomerId: 'cus_1', membershipPlanId: 'premiumPlan' }, true, 'Verified Plan'],
  ['a seller abroad', { stripeCustomerId: 'cus_1', membershipPlanId: 'internationalSellerPlan' }, true, 'Intl. Seller'],
  ['a member who cancelled', { stripeCustomerId: 'cus_1', membershipPlanId: 'freePlan' }, false, 'Free Plan'],
  ['a plan nobody pays for', { membershipPlanId: 'premiumPlan' }, false, 'Free Plan'],
  ['a visitor', undefined, false, 'Free Plan'],
])('%s', (_, privateData, isMember, label) => {
  const user = privateData && { privateData }
  const settings = getMembershipActiveSettings(user)
  expect(getIsMember(user)).toBe(isMember)
  expect(getIsStarterMember(user)).toBe(label === 'Starter Plan')
  expect(t(settings.label)).toBe(label)
  expect(settings.membershipPlanId).toBe(privateData?.membershipPlanId)
})
