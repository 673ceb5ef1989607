import { StandingBid } from '../../components/listings/StandingBid.tsx'
import { useSelector } from '../../store/hooks.ts'
import { selectListingPrice } from '../../store/listings/listingSelectors.ts'
import { ListingPrice } from './ListingPrice.tsx'

/** What others read in the buy bar, which sellers don't have. */
export const OwnPrice = ({ listingId }: { listingId: string }) => {
  const { type, liveId } = useSelector(({ entities }) => entities.listings[listingId]?.publicData) ?? {}
  const hasPrice = useSelector(selectListingPrice(listingId)) !== undefined
  if (!hasPrice) return null
  // Bids of a show are not made here.
  const takesBids = type === 'auction' && !liveId
  return takesBids ? <StandingBid listingId={listingId} noFractions /> : <ListingPrice listingId={listingId} />
}
