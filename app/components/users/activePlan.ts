import type { MyUser } from '../../domain/records/records.ts'
import { getPaidPlan, MEMBERSHIP_INTL, MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED } from '../../domain/users/membership.ts'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

const paid = {
  [MEMBERSHIP_VERIFIED]: { label: 'screen:membership:PremiumPlanActive', color: COLORS.VERIFIED },
  [MEMBERSHIP_INTL]: { label: 'screen:membership:internationalSellerPlanActive', color: COLORS.PRIMARY },
  [MEMBERSHIP_STARTER]: { label: 'screen:membership:StarterPlanActive', color: COLORS.MUTED },
} as const
/** White is lost on its yellow. */
const free = {
  label: 'screen:membership:FreePlanActive',
  color: COLORS.TIP,
  ink: COLORS.TRUE_BLACK,
} as const

/** The badge of the plan that counts now, and the id of the plan that is stored, paid or not. */
export function getMembershipActiveSettings(user: Pick<MyUser, 'privateData'> | null | undefined) {
  const plan = getPaidPlan(user)
  return {
    membershipPlanId: user?.privateData?.membershipPlanId as string | undefined,
    ...(plan ? { ...paid[plan], ink: COLORS.WHITE } : free),
  }
}
