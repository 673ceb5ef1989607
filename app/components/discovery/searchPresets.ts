/*
 * Lists the ready-made searches, each a label with the filters it opens. The sort options are
 * looked up once, when the module loads.
 */
import { findSortOption } from '../../domain/listings/filters.ts'
import type { TextKey } from '../../i18n/t.ts'
import type { SearchFilters } from '../../navigation/routes.ts'

interface Preset {
  /**
   * Must differ from preset to preset, since the row of chips uses it as its React key.
   */
  readonly label: TextKey
  readonly isVerifiedSearch?: true
  readonly searchFilters: SearchFilters
}

const sort = findSortOption('newest')

/**
 * The chips stand in this order. A price is a pair of ends: 10000 cents are 100 dollars, and as
 * that end is left out, a plant at 99.99 is found and one at 100.00 is not.
 */
export const searchPresets: readonly Preset[] = [
  { label: 'screen:home:ShopAll', searchFilters: { sort } },
  {
    label: 'screen:home:Verified',
    isVerifiedSearch: true,
    searchFilters: { meta_verified: true, sort: findSortOption('trending') },
  },
  { label: 'screen:home:Auctions', searchFilters: { pub_type: 'auction', sort: findSortOption('auctions') } },
  // In cents; the marketplace leaves the upper end out.
  { label: 'screen:home:Under100', searchFilters: { pub_type: 'sell', price: '1,10000', sort } },
  {
    label: 'screen:home:FreeShipping',
    searchFilters: { pub_ownShipping: true, pub_closedAuction: false, sort },
  },
  { label: 'screen:home:Variegated', searchFilters: { pub_variegation: 'yes', sort } },
  { label: 'screen:home:Seeds', searchFilters: { pub_plantType: 'seed-corm', sort } },
  { label: 'screen:home:Hybrids', searchFilters: { pub_hybrid: 'yes', sort } },
  { label: 'screen:home:Newest', searchFilters: { sort } },
  { label: 'screen:home:HighestPrice', searchFilters: { sort: findSortOption('highest-price') } },
  { label: 'screen:home:LowestPrice', searchFilters: { sort: findSortOption('lowest-price') } },
]
