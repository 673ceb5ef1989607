/*
 * Unpacks the route's params and sets the offer screen inside BuyersPage, which learns from
 * isInitiated whether the page is for a seller.
 */
import { BuyersPage } from '../../components/buying/BuyersPage.tsx'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { MakeListingOfferScreen } from './MakeListingOfferScreen.tsx'

type Params = ListingStackParams['MakeListingOffer']

export const MakeListingOfferScreenContainer = ({ route }: { route: { params?: Params } }) => {
  const { listingId = '', ...params } = route.params ?? {}
  // The key mounts the screen anew for another listing, so that no component state of the previous
  // one is carried over.
  return (
    <BuyersPage listingId={listingId} isForSeller={Boolean(params.isInitiated)}>
      <MakeListingOfferScreen key={listingId} listingId={listingId} {...params} />
    </BuyersPage>
  )
}
