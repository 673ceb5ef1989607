/*
 * Takes the listing id from the route and shows the bid form within the buyers' page; the key
 * makes another listing start with fresh state.
 */
import { BuyersPage } from '../../components/buying/BuyersPage.tsx'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { BidListingScreen } from './BidListingScreen.tsx'

export const BidListingScreenContainer = ({ route }: { route: { params?: ListingStackParams['BidListing'] } }) => {
  const { listingId = '' } = route.params ?? {}
  return (
    <BuyersPage listingId={listingId}>
      <BidListingScreen key={listingId} listingId={listingId} />
    </BuyersPage>
  )
}
