import {
  MEMBERSHIP_FREE,
  MEMBERSHIP_INTL,
  MEMBERSHIP_STARTER,
  MEMBERSHIP_VERIFIED,
} from '../../domain/users/membership.ts'
import type { TextKey } from '../../i18n/t.ts'

export interface Plan {
  readonly _id: string
  readonly isFree?: true
  readonly image: number
  readonly price: string
  /** What a month costs without the yearly discount. */
  readonly monthlyPrice?: string
  /** Short, for the front of its card. */
  readonly name: TextKey
  readonly title: TextKey
  readonly items: readonly TextKey[]
}

/** What is on sale, as it costs with this way of billing. */
export const getPlans = (isYearly: boolean): readonly Plan[] => [
  {
    _id: MEMBERSHIP_FREE,
    isFree: true,
    image: require('../../assets/images/freePlan.png'),
    price: 'FREE',
    name: 'screen:membership:FreePlanActive',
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
    image: require('../../assets/images/starterPlan.png'),
    price: isYearly ? '$7.99' : '$9.99',
    monthlyPrice: '$9.99',
    name: 'screen:membership:StarterPlanActive',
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
    image: require('../../assets/images/premiumPlan.png'),
    price: isYearly ? '$19.99' : '$24.99',
    monthlyPrice: '$24.99',
    name: 'screen:membership:PremiumPlanActive',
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
    image: require('../../assets/images/internationalSeller.png'),
    price: isYearly ? '$39.99' : '$49.99',
    monthlyPrice: '$49.99',
    name: 'screen:membership:internationalSellerPlanActive',
    title: 'screen:membership:InternationalSellerPlanTitle',
    items: [
      'screen:membership:FreeStarterPlanShippingExcluded',
      'screen:membership:ListFromWorld',
      'screen:membership:SelectSpecificCountries',
    ],
  },
]
