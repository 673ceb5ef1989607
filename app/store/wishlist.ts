import type { Ids } from './paging.ts'
import { idle, reducer, type Operation } from './reducer.ts'

export interface WishlistState extends Operation {
  readonly listingsToView: Ids
}

export const wishListScreen = reducer<WishlistState>({ ...idle, listingsToView: [] }, () => [])
