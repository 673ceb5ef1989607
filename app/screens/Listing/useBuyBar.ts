import { useFees } from '../../components/listings/useBuyerPrice.ts'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { getBuyBar } from '../../domain/buying/buyBar.ts'
import { isBuyerPriceSettled } from '../../domain/buying/buyerFee.ts'
import { hasAuctionEnded } from '../../domain/time/timeLeft.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { selectAgreedOrder } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsIntlUser, selectIsPaidInvoice, selectListingPrice } from '../../store/listings/listingSelectors.ts'
import { selectCurrentUserId, selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { useOrderToPay } from './useOrderToPay.ts'
import { useStock } from './useStock.ts'

/** What the buy bar of a listing's page shows; it follows the listing, the person, their order and the time. */
export function useBuyBar(listingId: string, params: ListingPage) {
  const stored = useSelector(state => state.entities.listings[listingId])
  const quantity = useStock(listingId)
  const listing = stored && quantity !== undefined ? { ...stored, currentStock: { quantity } } : stored
  const toPay = useOrderToPay(params?.bookingId)
  const agreed = useSelector(selectAgreedOrder(listingId))
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const userId = useSelector(selectCurrentUserId)
  const hasPrice = useSelector(selectListingPrice(listingId)) !== undefined
  const isPaidInvoice = useSelector(selectIsPaidInvoice(listingId))
  const fees = useFees()
  const isIntlUser = useSelector(selectIsIntlUser)
  const hasEnded = useClock(now => hasAuctionEnded(listing?.publicData.auctionDate, now))

  return getBuyBar({
    ...params,
    ...toPay,
    listing,
    agreed,
    isSignedIn,
    userId,
    hasPrice,
    isPaidInvoice,
    isPriceSettled: listing !== undefined && isBuyerPriceSettled(listing, fees, isIntlUser),
    hasAuctionEnded: hasEnded,
  })
}
