import {
  MEMBERSHIP_FREE,
  MEMBERSHIP_INTL,
  MEMBERSHIP_STARTER,
  MEMBERSHIP_VERIFIED,
} from '../../domain/users/membership.ts'
import type { TextKey } from '../../i18n/t.ts'

export interface PlanCard {
  /** 600 x 900, with room for words in its lower third. */
  readonly image: number
  /** Short. */
  readonly name: TextKey
}

/** How each seller plan is shown. */
export const planCards = {
  [MEMBERSHIP_FREE]: { image: require('../../assets/images/freePlan.png'), name: 'screen:membership:FreePlanActive' },
  [MEMBERSHIP_STARTER]: {
    image: require('../../assets/images/starterPlan.png'),
    name: 'screen:membership:StarterPlanActive',
  },
  [MEMBERSHIP_VERIFIED]: {
    image: require('../../assets/images/premiumPlan.png'),
    name: 'screen:membership:PremiumPlanActive',
  },
  [MEMBERSHIP_INTL]: {
    image: require('../../assets/images/internationalSeller.png'),
    name: 'screen:membership:internationalSellerPlanActive',
  },
} as const satisfies Record<string, PlanCard>
