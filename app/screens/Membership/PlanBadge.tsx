import { IntlBadge } from '../../components/IntlBadge.tsx'
import type { BadgeProps } from '../../components/SellerBadge.tsx'
import { StarterBadge } from '../../components/StarterBadge.tsx'
import { VerifiedBadge } from '../../components/VerifiedBadge.tsx'
import { MEMBERSHIP_FREE, MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED } from '../../domain/membership.ts'

/** What stands behind the name of a seller with this plan. */
export const PlanBadge = ({ plan, ...badge }: BadgeProps & { plan?: string }) => {
  if (plan === MEMBERSHIP_FREE) return null
  if (plan === MEMBERSHIP_STARTER) return <StarterBadge {...badge} />
  return plan === MEMBERSHIP_VERIFIED ? <VerifiedBadge {...badge} /> : <IntlBadge {...badge} />
}
