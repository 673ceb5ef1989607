import { weakMapMemoize } from '@reduxjs/toolkit'
import { splitMyListings } from '../../domain/selling/myListings.ts'
import { action } from '../actions.ts'
import type { Ids, Page, PageRequest, Paging } from '../paging.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'
import type { RootState } from '../root.ts'

export const fetchMyListings = action('MY_LISTINGS_REQUESTED', (payload: PageRequest = {}) => ({ payload }))
export const myListingsLoaded = action('MY_LISTINGS_SUCCESS', (page: Page & { readonly listingsToView: Ids }) => page)
export const myListingsFailed = failure('MY_LISTINGS_ERROR')

export interface MyListingsState extends Operation, Paging {
  readonly listingsToView: Ids
}

const initial: MyListingsState = { ...idle, listingsToView: [] }

export const myListingsScreen = reducer(initial, ({ operation }) => [
  operation({
    request: fetchMyListings,
    success: myListingsLoaded,
    failure: myListingsFailed,
    pages: ['listingsToView'],
  }),
])

const split = weakMapMemoize(splitMyListings)
const selectSplit = ({ MyListingsScreen, entities }: RootState) =>
  split(MyListingsScreen.listingsToView, entities.listings)
export const selectMyDraftListings = (state: RootState) => selectSplit(state).drafts
/** Closed and sold out ones are among them. */
export const selectMyPublishedListings = (state: RootState) => selectSplit(state).published
