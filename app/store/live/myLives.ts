import { action } from '../actions.ts'
import type { Ids, Page, PageRequest, Paging } from '../paging.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'
import { livePublished } from './session.ts'

export const fetchMyLives = action('MY_LIVES_REQUESTED', (payload: PageRequest = { isNewSearch: true }) => ({
  payload,
}))
export const myLivesLoaded = action('MY_LIVES_SUCCESS', (page: Page & { readonly livesToView: Ids }) => page)
export const myLivesFailed = failure('MY_LIVES_ERROR')

/** The shows that the person hosts. */
export interface MyLives extends Operation, Paging {
  readonly livesToView: Ids
}

export const myLives = reducer<MyLives>({ ...idle, livesToView: [] }, ({ on, operation }) => [
  operation({ request: fetchMyLives, success: myLivesLoaded, failure: myLivesFailed, pages: ['livesToView'] }),
  // Its host sees it at once, whatever becomes of the next read.
  on(livePublished, ({ livesToView }, { listingId }) => ({
    livesToView: [listingId, ...livesToView.filter(id => id !== listingId)],
  })),
])
