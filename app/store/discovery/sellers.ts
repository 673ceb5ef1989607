import { action } from '../actions.ts'
import type { Ids, Page, Paging } from '../paging.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'

export const fetchSellers = action(
  'SELLERS_FETCH_REQUESTED',
  (payload: { keyword?: string; isNewSearch?: boolean; sort?: string } = {}) => ({ payload }),
)
export const sellersLoaded = action('SELLERS_FETCH_SUCCESS', (page: Page & { readonly usersToView: Ids }) => page)
export const sellersFailed = failure('SELLERS_FETCH_ERROR')
/** There was nothing to ask for. */
export const sellersSkipped = action('SELLERS_FETCH_INIT')

export interface SellersState extends Operation, Paging {
  readonly usersToView: Ids
}

export const sellersScreen = reducer<SellersState>({ ...idle, usersToView: [] }, ({ on, operation }) => [
  operation({ request: fetchSellers, success: sellersLoaded, failure: sellersFailed, pages: ['usersToView'] }),
  on(sellersSkipped, () => ({ ...idle, result: 'success' })),
])
