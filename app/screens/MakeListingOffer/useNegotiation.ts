import type { ListingStackParams } from '../../navigation/routes.ts'
import { selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorId, selectListingPrice } from '../../store/listingSelectors.ts'
import { selectNegotiation } from '../../store/offers.ts'

/** Who offers whom, and how far they are. What whoever opens the form leaves out is a buyer's first offer. */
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
  const unsettled = useSelector(state => state.unsettledOffers[listingId])
  return {
    between,
    price: params.price ?? listingPrice,
    order: useSelector(selectNegotiation(between)),
    unsettled:
      unsettled?.senderId === senderId && unsettled.recipientId === between.recipientId ? unsettled : undefined,
  }
}
