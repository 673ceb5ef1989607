import type { MyUser } from '../../domain/records/records.ts'
import { getPaidPlan, MEMBERSHIP_INTL, MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED } from '../../domain/users/membership.ts'
import { kitColors, materialTheme } from '../ui/theme.ts'

const paid = {
  [MEMBERSHIP_VERIFIED]: { label: 'screen:membership:PremiumPlanActive', color: materialTheme.COLORS.VERIFIED },
  [MEMBERSHIP_INTL]: { label: 'screen:membership:internationalSellerPlanActive', color: materialTheme.COLORS.PRIMARY },
  [MEMBERSHIP_STARTER]: { label: 'screen:membership:StarterPlanActive', color: materialTheme.COLORS.MUTED },
} as const
/** White is lost on its yellow. */
const free = {
  label: 'screen:membership:FreePlanActive',
  color: materialTheme.COLORS.TIP,
  ink: kitColors.BLACK,
} as const

/** The badge of the plan that counts now, and the id of the plan that is stored, paid or not. */
export function getMembershipActiveSettings(user: Pick<MyUser, 'privateData'> | null | undefined) {
  const plan = getPaidPlan(user)
  return {
    membershipPlanId: user?.privateData?.membershipPlanId as string | undefined,
    ...(plan ? { ...paid[plan], ink: kitColors.WHITE } : free),
  }
}
