import { MEMBERSHIP_INTL, MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED } from '../../domain/users/membership.ts'
import { IntlBadge } from './IntlBadge.tsx'
import type { BadgeProps } from './SellerBadge.tsx'
import { StarterBadge } from './StarterBadge.tsx'
import { VerifiedBadge } from './VerifiedBadge.tsx'

const badges: Readonly<Record<string, React.ComponentType<BadgeProps>>> = {
  [MEMBERSHIP_STARTER]: StarterBadge,
  [MEMBERSHIP_VERIFIED]: VerifiedBadge,
  [MEMBERSHIP_INTL]: IntlBadge,
}

/** What stands behind the name of a seller with this plan; the free one has none. */
export const PlanBadge = ({ plan = '', ...badge }: BadgeProps & { plan?: string }) => {
  const Badge = badges[plan]
  return Badge ? <Badge {...badge} /> : null
}
