import { weakMapMemoize } from '@reduxjs/toolkit'
import type { Bid } from '../../domain/buying/bids.ts'
import { isRead } from '../../domain/buying/buyBar.ts'
import { getBuyerPrice, getIsIntlUser } from '../../domain/buying/buyerFee.ts'
import { getAuthorInfo } from '../../domain/listings/listingAuthor.ts'
import { getListingCard, isOnSale } from '../../domain/listings/listingCard.ts'
import { getCanMakeOffers, getListingPrice, getReserveIsMet } from '../../domain/listings/listingPrice.ts'
import { getPlantFacts } from '../../domain/listings/plantFacts.ts'
import { isBought } from '../../domain/orders/purchase.ts'
import { unitsIn } from '../../domain/records/lineItems.ts'
import type { ExtraListing, ShippingPackage } from '../../domain/records/listingData.ts'
import type { Entities, Listing, ListingImage } from '../../domain/records/records.ts'
import { getDoesSellerShip } from '../../domain/selling/ownShipping.ts'
import { guessShippingBoxSize } from '../../domain/selling/shippingBox.ts'
import type { Ids } from '../paging.ts'
import type { RootState } from '../root.ts'
import { selectCurrentUserId, selectCurrentUserSavedAddress, selectMyUser } from '../users/currentUserSelectors.ts'

/**
 * What is worked out from a record is kept with that record: selectors give the same object until the record changes,
 * and forget it together with the record.
 */
const cardOf = weakMapMemoize(getListingCard)
const priceOf = weakMapMemoize(getListingPrice)
const buyerPriceOf = weakMapMemoize(getBuyerPrice)
const authorInfoOf = weakMapMemoize(getAuthorInfo)
const factsOf = weakMapMemoize(getPlantFacts)

type Known = Partial<Listing> & Pick<Listing, 'publicData' | 'metadata'>
const unknown: Known = { publicData: {}, metadata: {} }
const noImages: readonly ListingImage[] = []
const noPackage: Partial<ShippingPackage> = {}
const noBids: readonly Bid[] = []
const noExtras: readonly ExtraListing[] = []

/** A selector made for a listing's id; an id that the store does not hold reads as a listing without fields. */
const ofListing =
  <T>(read: (listing: Known, state: RootState) => T) =>
  (id: string) =>
  (state: RootState) =>
    read(state.entities.listings[id] ?? unknown, state)

type Flag = 'canPayWithKlarna' | 'hasFullFeesForSeller' | 'isQuickSell' | 'ownPlatformShipping' | 'ownShipping'
const flag = (name: Flag) => ofListing(({ publicData }) => publicData[name] ?? false)

/** Only a list has told of it so far. */
export const selectIsUnread = ofListing(listing => !isRead(listing))
export const selectIsStored = (id: string) => (state: RootState) => id in state.entities.listings

export const selectTitle = ofListing(({ name }) => name)
export const selectDescription = ofListing(({ description }) => description)
export const selectImages = ofListing(({ images }) => images ?? noImages)
export const selectListingState = ofListing(({ state }) => state)
/** Its page may still be open; nobody can get the plant any more. */
export const selectIsOffSale = ofListing(({ isClosed, deleted }) => Boolean(isClosed || deleted))
export const selectListingType = ofListing(({ publicData }) => publicData.type)
export const selectAuctionDate = ofListing(({ publicData }) => publicData.auctionDate)
export const selectViewCount = ofListing(({ metadata }) => metadata.totalViews)
export const selectCurrentSoctk = ofListing(({ currentStock }) => currentStock?.quantity)
export const selectCanPayWithKlarna = flag('canPayWithKlarna')
export const selectHasFullFeesForSeller = flag('hasFullFeesForSeller')
export const selectIsQuickSell = flag('isQuickSell')
export const selectExtraListings = ofListing(({ publicData }) => publicData.extraListings ?? noExtras)
export const selectPlantFacts = (id: string, held: number) => ofListing(listing => factsOf(listing, held))(id)
/** The newest first. */
export const selectBidHistory = ofListing(({ metadata }) => metadata.bidHistory ?? noBids)

export const selectOwnShipping = flag('ownShipping')
/** As far as one can tell before an address is chosen. */
export const selectIsShippedBySeller = ofListing(({ publicData }, state) =>
  getDoesSellerShip(publicData, selectCurrentUserSavedAddress(state)?.country ?? publicData.location?.country),
)
export const selectOwnPlatformShipping = flag('ownPlatformShipping')
export const selectAllowedShippingCountries = ofListing(({ publicData }) => publicData.allowedShippingCountries)
export const selectShippingPackage = ofListing(({ publicData }) => publicData.shippingPackage ?? noPackage)
export const selectListingShippingSize = ofListing(({ publicData }) => guessShippingBoxSize(publicData.shippingPackage))

export const selectAuthorId = ofListing(({ authorId }) => authorId ?? '')
export const selectAuthorInfo = ofListing((listing, { entities }) =>
  authorInfoOf(listing, entities.users[listing.authorId ?? '']),
)
export const selectOwnToCurrentUser = ofListing(
  ({ authorId }, state) => Boolean(authorId) && authorId === selectCurrentUserId(state),
)

/** Once somebody has begun to pay an invoice, their order alone tells what it is for. */
function orderOf({ _id, publicData, currentStock }: Known, { entities }: RootState) {
  if (!publicData.isQuickSell || currentStock?.quantity) return undefined
  const orders = Object.values(entities.bookings).filter(order => order.listingId === _id && unitsIn(order))
  return orders.find(isBought) ?? orders[0]
}
export const selectIsPaidInvoice = ofListing((listing, state) => isBought(orderOf(listing, state)))

/** Without fees, as bids are made. What a buyer is to see is `selectBuyerPrice`. */
export const selectListingPrice = ofListing((listing, state) => priceOf(listing, orderOf(listing, state)))
export const selectReserveIsMet = ofListing(getReserveIsMet)
export const selectCanMakeOffers = ofListing((listing, state) => getCanMakeOffers(listing, selectCurrentUserId(state)))
export const selectCurrentUserOffer = ofListing(
  ({ publicData }, state) => publicData.offersByCustomers?.[selectCurrentUserId(state)] ?? null,
)

export const selectFees = (state: RootState) => state.App.fees
export const selectIsIntlUser = (state: RootState) => getIsIntlUser(selectMyUser(state))
/** The price that whoever looks at a listing or its card sees. Components take it from `useBuyerPrice`. */
export const selectBuyerPrice = ofListing((listing, state) =>
  buyerPriceOf(listing, selectFees(state), selectIsIntlUser(state), orderOf(listing, state)),
)

/** For a row that knows its id: another listing's change does not draw it again. */
export const selectListingCard = (id: string) => (state: RootState) => {
  const listing = state.entities.listings[id]
  return listing && cardOf(listing)
}
export const selectIsOnSale = (id: string) => (state: RootState) => {
  const card = selectListingCard(id)(state)
  return card !== undefined && isOnSale(card)
}
export const listingCardDataSelector = (listings: readonly Listing[] = []) => listings.map(listing => cardOf(listing))

/** Whether one of these listings, the person's own, is or was on sale. */
export const getCurrentUserIsProvider = (ids: Ids, { listings }: Pick<Entities, 'listings'>) =>
  ids.some(id => ['published', 'closed'].includes(listings[id]?.state ?? ''))
export const selectIsSeller = ({ MyListingsScreen, entities }: RootState) =>
  getCurrentUserIsProvider(MyListingsScreen.listingsToView, entities)

/** A strip that nobody asked for yet is about to load. */
export const selectResourceHasInitialLoading = (resourceName: string) => (state: RootState) =>
  state.listingsScreen.loadingByResource[resourceName] ?? true
