import { weakMapMemoize } from '@reduxjs/toolkit'
import { isSameAddress } from '../../domain/address.ts'
import type { LiveListingEvent } from '../../domain/live/events.ts'
import { getLiveCost, type LiveCost } from '../../domain/live/liveCost.ts'
import type { SoldListing } from '../../domain/live/soldListings.ts'
import { guessShippingBoxSize } from '../../domain/selling/shippingBox.ts'
import { selectPurchase } from '../buying/checkoutSelectors.ts'
import type { RootState } from '../root.ts'
import { selectCurrentUserSavedAddress } from '../users/currentUserSelectors.ts'
import { noPurchases } from './purchase.ts'
import { noShipping } from './shipping.ts'

export const selectShipping =
  (liveId: string) =>
  ({ liveScreen }: RootState) =>
    liveScreen.shippings[liveId] ?? noShipping
/** What runs, and how the last purchase ended. */
export const selectPaymentState =
  (liveId: string) =>
  ({ liveScreen }: RootState) =>
    liveScreen.purchases[liveId] ?? noPurchases

/** The page on which four payments are agreed lies over the room, and would go with it. */
export const selectIsAtPaymentPage = (liveId: string) => (state: RootState) =>
  !!selectPurchase(state, liveId).paymentPage

/** The buyer may have got another address since, also on another device. */
export const selectCurrentShippingRate = (liveId: string) => (state: RootState) => {
  const { selectedRate, shippingDetails } = selectShipping(liveId)(state)
  const address = selectCurrentUserSavedAddress(state)
  return address && isSameAddress(address, shippingDetails?.shippingAddressTo) ? selectedRate : undefined
}

/** The order behind one's bids for a plant. */
export const selectCurrentAuctionTxId = (liveId: string, listingId: string) => (state: RootState) =>
  selectPaymentState(liveId)(state).txByAuction[listingId]

const joined = weakMapMemoize((told: readonly SoldListing[], since: readonly SoldListing[]) => [...told, ...since])
const none: readonly SoldListing[] = []
/** What somebody has bought and won in a show, also since its room data were read. */
export const selectSoldListings = (liveId: string) => (state: RootState) =>
  joined(state.liveScreen.rooms[liveId]?.soldListings ?? none, selectPaymentState(liveId)(state).bought)

type Plant = Pick<LiveListingEvent, 'listingId' | 'price' | 'shippingSize' | 'createdAt'>

/** In cents, without its way to the buyer. A purchase that came to nothing may have told of a newer price. */
export const selectLivePrice =
  (liveId: string, { listingId, createdAt = 0, price = 0 }: Plant) =>
  (state: RootState) => {
    const quoted = selectPaymentState(liveId)(state).prices[listingId]
    return quoted && quoted.at > createdAt ? quoted.price : price
  }

/** What somebody pays for a plant as their screen shows it: a new object each time, to be compared by what it says. */
export const selectLiveCost =
  (liveId: string, plant: Plant) =>
  (state: RootState): LiveCost | undefined => {
    const { publicData } = state.entities.listings[plant.listingId] ?? {}
    return getLiveCost({
      price: selectLivePrice(liveId, plant)(state),
      shippingSize: publicData ? guessShippingBoxSize(publicData.shippingPackage) : plant.shippingSize,
      ownShipping: publicData?.ownShipping,
      ownPlatformShipping: publicData?.ownPlatformShipping,
      rate: selectCurrentShippingRate(liveId)(state),
      sold: selectSoldListings(liveId)(state),
    })
  }
