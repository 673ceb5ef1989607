import {
  MEMBERSHIP_FREE,
  MEMBERSHIP_INTL,
  MEMBERSHIP_STARTER,
  MEMBERSHIP_VERIFIED,
} from '../../domain/users/membership.ts'
import type { TextKey } from '../../i18n/t.ts'

const paid = [MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED, MEMBERSHIP_INTL]
const all = [MEMBERSHIP_FREE, ...paid]
const verified = [MEMBERSHIP_VERIFIED]

interface Section {
  readonly title: TextKey
  readonly rows: readonly { readonly label: TextKey; readonly plans: readonly string[] }[]
}
const row = (label: TextKey, plans: readonly string[]) => ({ label, plans })

/** What each plan includes. */
export const sections: readonly Section[] = [
  {
    title: 'screen:membership:BuyingFeaturesSectionTitle',
    rows: [
      row('screen:membership:FavPlant', all),
      row('screen:membership:FollowGenus', all),
      row('screen:membership:FollowSellers', all),
      row('screen:membership:BuyPlants', all),
      row('screen:membership:Bid', all),
      row('screen:membership:MakeOffers', all),
      row('screen:membership:AcceptOffers', all),
      row('screen:membership:EvaluateReviews', all),
    ],
  },
  {
    title: 'screen:membership:SellingFeaturesSectionTitle',
    rows: [
      row('screen:membership:CreateListing', all),
      row('screen:membership:CreateAuction', all),
      row('screen:membership:Frondnote', all),
      row('screen:membership:SetReserve', paid),
      row('screen:membership:AcceptHighBid', paid),
      row('screen:membership:MakeOfferBid', paid),
      row('screen:membership:InstantPayout', verified),
      row('screen:membership:SellerBadge', verified),
      row('screen:membership:WeightedListings', verified),
      row('screen:membership:SearchListingsResults', verified),
      row('screen:membership:EmailPromotions', verified),
      row('screen:membership:VerifiedIntlBadge', [MEMBERSHIP_INTL]),
    ],
  },
]

interface Column {
  readonly plan: string
  readonly title: TextKey
  readonly flatRate: string
}
export const columns: readonly Column[] = [
  { plan: MEMBERSHIP_FREE, title: 'screen:membership:FreePlanTitle', flatRate: '$45.00' },
  { plan: MEMBERSHIP_STARTER, title: 'screen:membership:StarterPlanTitle', flatRate: '$35.99' },
  { plan: MEMBERSHIP_VERIFIED, title: 'screen:membership:PremiumPlanTitle', flatRate: '$29.99' },
  { plan: MEMBERSHIP_INTL, title: 'screen:membership:InternationalSellerPlanShortTitle', flatRate: '' },
]
