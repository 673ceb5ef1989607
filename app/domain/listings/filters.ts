/** Open listings before closed auctions. A plain field sorts from high to low, one with "-" from low to high. */
const open = '-pub_closedAuctionInt'
const inStock = `${open},pub_hasStockInt`

/** The orders of the search: `key` is what the marketplace sorts by. */
export const sortOptions = [
  { id: 'newest', key: `${inStock},pub_publishOrRestockTimestamp`, label: 'screen:listing:SearchSortNewest' },
  { id: 'oldest', key: `${inStock},-pub_publishOrRestockTimestamp`, label: 'screen:listing:SearchSortOldest' },
  { id: 'lowest-price', key: `${inStock},-pub_currentAmount`, label: 'screen:listing:SearchSortLowestPrice' },
  { id: 'highest-price', key: `${inStock},pub_currentAmount`, label: 'screen:listing:SearchSortHighestPrice' },
  { id: 'trending', key: `${inStock},meta_viewsByCurrentDay`, label: 'screen:listing:SearchSortTrending' },
  {
    id: 'auctions',
    key: `${open},-pub_auctionDateTimestamp`,
    label: 'screen:listing:SearchSortAuctionsEndingSoon',
  },
] as const

export type SortId = (typeof sortOptions)[number]['id']
/** What the marketplace is to sort by for this order. */
export const findSortOption = (id: SortId) => sortOptions.find(option => option.id === id)!.key

/** One entry of a search: words, or a field of the listings' public data. */
export const getKeywordsFilter = (keywords: string) => ({ keywords })
export const getGenusFilter = (pub_genus: string) => ({ pub_genus })
export const getImportedFilter = (pub_importedRecently: string) => ({ pub_importedRecently })
export const getVariegationFilter = (pub_variegation: string) => ({ pub_variegation })
export const getRootedFilter = (pub_rooted: string) => ({ pub_rooted })
export const getPlantTypeFilter = (pub_plantType: string) => ({ pub_plantType })
export const getListingTypeFilter = (pub_type: string) => ({ pub_type })
