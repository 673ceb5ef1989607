import { weakMapMemoize } from '@reduxjs/toolkit'
import { splitMyListings } from '../../domain/selling/myListings.ts'
import { action } from '../actions.ts'
import type { Ids, Page, PageRequest, Paging } from '../paging.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'
import type { RootState } from '../root.ts'

export const fetchMyListings = action('MY_LISTINGS_REQUESTED', (payload: PageRequest = {}) => ({ payload }))
export const myListingsLoaded = action('MY_LISTINGS_SUCCESS', (page: Page & { readonly listingsToView: Ids }) => page)
export const myListingsFailed = failure('MY_LISTINGS_ERROR')
export const fetchMyLives = action('MY_LIVES_REQUESTED', () => ({ payload: { isNewSearch: true } }))
export const myLivesLoaded = action('MY_LIVES_SUCCESS', (livesToView: Ids) => ({ livesToView }))
export const myLivesFailed = failure('MY_LIVES_ERROR')

/** The paging is that of the own listings; own lives arrive whole. */
export interface MyListingsState extends Operation, Paging {
  readonly listingsToView: Ids
  readonly livesToView: Ids
}

const initial: MyListingsState = { ...idle, listingsToView: [], livesToView: [] }

export const myListingsScreen = reducer(initial, ({ operation }) => [
  operation({
    request: fetchMyListings,
    success: myListingsLoaded,
    failure: myListingsFailed,
    pages: ['listingsToView'],
  }),
  operation({ request: fetchMyLives, success: myLivesLoaded, failure: myLivesFailed, take: ['livesToView'] }),
])

const split = weakMapMemoize(splitMyListings)
const selectSplit = ({ MyListingsScreen, entities }: RootState) =>
  split(MyListingsScreen.listingsToView, entities.listings)
export const selectMyDraftListings = (state: RootState) => selectSplit(state).drafts
/** Closed and sold out ones are among them. */
export const selectMyPublishedListings = (state: RootState) => selectSplit(state).published
