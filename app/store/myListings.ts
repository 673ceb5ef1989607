import type { Ids, Paging } from './paging.ts'
import { idle, reducer, type Operation } from './reducer.ts'

/** The paging is that of the own listings; own lives arrive whole. */
export interface MyListingsState extends Operation, Paging {
  readonly isLoadingDraftListings: boolean
  readonly listingsToView: Ids
  readonly livesToView: Ids
}

const initial: MyListingsState = { ...idle, isLoadingDraftListings: false, listingsToView: [], livesToView: [] }

export const myListingsScreen = reducer(initial, () => [])
