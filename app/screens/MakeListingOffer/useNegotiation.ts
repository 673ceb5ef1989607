import { useFreshListing } from '../../components/listings/useFreshListing.ts'
import { getStandingOffer } from '../../domain/buying/offers.ts'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { selectNegotiation } from '../../store/buying/offers.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorId, selectListingPrice } from '../../store/listings/listingSelectors.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

/** Who offers whom, how far they are and on what price. What whoever opens the form leaves out is a buyer's first offer. */
export function useNegotiation(
  listingId: string,
  params: Omit<NonNullable<ListingStackParams['MakeListingOffer']>, 'listingId'>,
) {
  const senderId = useSelector(selectCurrentUserId)
  const authorId = useSelector(selectAuthorId(listingId))
  const listingPrice = useSelector(selectListingPrice(listingId))
  const between = {
    listingId,
    senderId,
    recipientId: params.recipientId ?? authorId,
    transitionRole: params.transitionRole ?? ('customer' as const),
    isInitiated: params.isInitiated ?? false,
    isInitiatedForAuction: params.isInitiatedForAuction ?? false,
  }
  const order = useSelector(selectNegotiation(between))
  useFreshListing(listingId)
  return {
    between,
    // Offers are made without the fees that a buyer sees on the page of the plant.
    price: between.isInitiated ? (getStandingOffer(order)?.price ?? params.price ?? listingPrice) : listingPrice,
    order,
  }
}
