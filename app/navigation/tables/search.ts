import { onDemand } from '../../components/ui/page/onDemand.tsx'

/** Both the feed and all that lies over the tabs can show these. */
export const SearchResults = onDemand(
  async () =>
    (await import('../../screens/SearchListingsResults/SearchListingsResultsScreenContainer.tsx'))
      .SearchListingsResultsScreenContainer,
  { isLikely: true },
)
export const TextSearch = onDemand(
  async () =>
    (await import('../../screens/SearchListingsByText/SearchListingsByTextScreenContainer.tsx'))
      .SearchListingsByTextScreenContainer,
  { isLikely: true },
)
export const Wishlist = onDemand(
  async () => (await import('../../screens/MyWishList/MyWishListScreenContainer.tsx')).MyWishListScreenContainer,
)
