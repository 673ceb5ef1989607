import { isSameAddress } from '../../domain/address.ts'
import type { LiveListingEvent } from '../../domain/live/events.ts'
import { getLiveCost, type LiveCost } from '../../domain/live/liveCost.ts'
import { guessShippingBoxSize } from '../../domain/selling/shippingBox.ts'
import type { RootState } from '../root.ts'
import { selectCurrentUserSavedAddress } from '../users/currentUserSelectors.ts'
import { noPurchases } from './purchase.ts'
import { noShipping } from './shipping.ts'

export const selectShipping =
  (liveId: string) =>
  ({ liveScreen }: RootState) =>
    liveScreen.shippings[liveId] ?? noShipping
const selectPurchases =
  (liveId: string) =>
  ({ liveScreen }: RootState) =>
    liveScreen.purchases[liveId] ?? noPurchases

/** The buyer may have got another address since, also on another device. */
export const selectCurrentShippingRate = (liveId: string) => (state: RootState) => {
  const { selectedRate, shippingDetails } = selectShipping(liveId)(state)
  const address = selectCurrentUserSavedAddress(state)
  return address && isSameAddress(address, shippingDetails?.shippingAddressTo) ? selectedRate : undefined
}

export const selectPaymentState = selectPurchases
/** Why there are no rates, or why nothing was bought. */
export const selectError = (liveId: string) => (state: RootState) =>
  selectPurchases(liveId)(state).error ?? selectShipping(liveId)(state).error
/** The order behind one's bids for a plant. */
export const selectCurrentAuctionTxId = (liveId: string, listingId: string) => (state: RootState) =>
  selectPurchases(liveId)(state).txByAuction[listingId]

type Plant = Pick<LiveListingEvent, 'listingId' | 'price' | 'shippingSize' | 'createdAt'>

/** What somebody pays for a plant as their screen shows it: a new object each time, to be compared by what it says. */
export const selectLiveCost =
  (liveId: string, { listingId, createdAt = 0, ...plant }: Plant) =>
  (state: RootState): LiveCost | undefined => {
    const { prices, bought } = selectPurchases(liveId)(state)
    const quoted = prices[listingId]
    const { publicData } = state.entities.listings[listingId] ?? {}
    return getLiveCost({
      price: (quoted && quoted.at > createdAt ? quoted.price : plant.price) ?? 0,
      shippingSize: publicData ? guessShippingBoxSize(publicData.shippingPackage) : plant.shippingSize,
      ownShipping: publicData?.ownShipping,
      ownPlatformShipping: publicData?.ownPlatformShipping,
      rate: selectCurrentShippingRate(liveId)(state),
      sold: [...(state.liveScreen.rooms[liveId]?.soldListings ?? []), ...bought],
    })
  }
