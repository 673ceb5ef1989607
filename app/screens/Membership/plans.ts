import {
  MEMBERSHIP_FREE,
  MEMBERSHIP_INTL,
  MEMBERSHIP_STARTER,
  MEMBERSHIP_VERIFIED,
} from '../../domain/users/membership.ts'
import type { TextKey } from '../../i18n/t.ts'
import { type PlanCard, planCards } from '../../components/users/planCards.ts'

export interface Plan extends PlanCard {
  readonly _id: string
  readonly isFree?: true
  readonly price: string
  /** What a month costs without the yearly discount. */
  readonly monthlyPrice?: string
  readonly title: TextKey
  readonly items: readonly TextKey[]
}

/** What is on sale, as it costs with this way of billing. */
export const getPlans = (isYearly: boolean): readonly Plan[] => [
  {
    _id: MEMBERSHIP_FREE,
    ...planCards[MEMBERSHIP_FREE],
    isFree: true,
    price: 'FREE',
    title: 'screen:membership:FreePlanTitle2',
    items: [
      'screen:membership:BuyBidSell',
      'screen:membership:Follow',
      'screen:membership:MakeNAccepOffers',
      'screen:membership:AccessFrondnote',
      'screen:membership:WorldClassSagety',
    ],
  },
  {
    _id: MEMBERSHIP_STARTER,
    ...planCards[MEMBERSHIP_STARTER],
    price: isYearly ? '$7.99' : '$9.99',
    monthlyPrice: '$9.99',
    title: 'screen:membership:StarterPlanTitle2',
    items: [
      'screen:membership:FreePlanFeatures',
      'screen:membership:ReserveAuction',
      'screen:membership:LastChanceOffer',
      'screen:membership:AcceptHighBids',
    ],
  },
  {
    _id: MEMBERSHIP_VERIFIED,
    ...planCards[MEMBERSHIP_VERIFIED],
    price: isYearly ? '$19.99' : '$24.99',
    monthlyPrice: '$24.99',
    title: 'screen:membership:PremiumPlanTitle2',
    items: [
      'screen:membership:FreeStarterFeaturs',
      'screen:membership:VerifiedListings',
      'screen:membership:WeightedListings',
      'screen:membership:SearchResults',
      'screen:membership:EmailPromo',
      'screen:membership:InstantPayout',
    ],
  },
  {
    _id: MEMBERSHIP_INTL,
    ...planCards[MEMBERSHIP_INTL],
    price: isYearly ? '$39.99' : '$49.99',
    monthlyPrice: '$49.99',
    title: 'screen:membership:InternationalSellerPlanTitle',
    items: [
      'screen:membership:FreeStarterPlanShippingExcluded',
      'screen:membership:ListFromWorld',
      'screen:membership:SelectSpecificCountries',
    ],
  },
]
