import { getListingIds } from '../../domain/orders/orderState.ts'
import type { Ids } from '../paging.ts'
import type { RootState } from '../root.ts'

/** The listings that some list, strip or order names. */
export function selectListedIds(state: RootState): Ids {
  const { listingsScreen, quickListings, MyFeedScreen, MyListingsScreen, WishListScreen, user, entities } = state
  const { rooms, listings, myLives } = state.liveScreen
  return [
    ...Object.values(listingsScreen.searches).map(({ listingsToView }) => listingsToView),
    quickListings.listingsToView,
    ...Object.values(listingsScreen.listingsByResource),
    ...Object.values(listingsScreen.similarListings),
    MyFeedScreen.listingsToView,
    MyListingsScreen.listingsToView,
    myLives.livesToView,
    ...Object.values(state.allShows).map(({ livesToView }) => livesToView),
    WishListScreen.listingsToView,
    ...Object.values(user.pages).map(({ listingsToView }) => listingsToView),
    ...Object.values(listings).map(({ listingsToView }) => listingsToView),
    ...Object.values(rooms).map(({ data }) => data?.listings.map(({ listingId }) => listingId) ?? []),
    ...Object.values(entities.bookings).map(getListingIds),
  ].flat()
}
