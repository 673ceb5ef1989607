import { action } from '../actions.ts'
import type { Ids, Page, PageRequest, Paging } from '../paging.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'
import type { RootState } from '../root.ts'
import { livePublished } from './session.ts'
import { type LiveShow, selectLiveShow } from './shows.ts'

export const fetchMyLives = action('MY_LIVES_REQUESTED', (payload: PageRequest = { isNewSearch: true }) => ({
  payload,
}))
export const myLivesLoaded = action('MY_LIVES_SUCCESS', (page: Page & { readonly livesToView: Ids }) => page)
export const myLivesFailed = failure('MY_LIVES_ERROR')

/** The shows that the person hosts. */
export interface MyLives extends Operation, Paging {
  readonly livesToView: Ids
  /** The one that was planned last on this device. */
  readonly planned?: string
}

export const myLives = reducer<MyLives>({ ...idle, livesToView: [] }, ({ on, operation }) => [
  operation({ request: fetchMyLives, success: myLivesLoaded, failure: myLivesFailed, pages: ['livesToView'] }),
  // Its host sees it at once, whatever becomes of the next read.
  on(livePublished, ({ livesToView }, { listingId }) => ({
    livesToView: [listingId, ...livesToView.filter(id => id !== listingId)],
    planned: listingId,
  })),
])

const startOf = ({ liveDate = '' }: LiveShow) => Date.parse(liveDate) || 0

/** As they are at a time, the latest first: so the platform lists them, and so a new or changed one finds its place at once. */
export const selectMyLives = (state: RootState, now: number): readonly LiveShow[] =>
  state.liveScreen.myLives.livesToView
    .flatMap(id => selectLiveShow(id, state, now) ?? [])
    .sort((a, b) => startOf(b) - startOf(a))
