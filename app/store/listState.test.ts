import { expect, test } from 'vitest'
import { fetchMyWishlist, wishlistFailed, wishlistLoaded } from './discovery/wishlist.ts'
import { listStateOf, steadyListStateOf } from './listState.ts'
import { fetchMyMessages, myMessagesFailed, myMessagesLoaded, selectInbox } from './messages/inbox.ts'
import { after, type Action } from './testState.ts'

const first = fetchMyMessages('customer', { isNewSearch: true })
const next = fetchMyMessages('customer')
const found = (messagesToView: string[], hasNextPage = true) =>
  myMessagesLoaded('customer', { messagesToView, hasNextPage, isNewSearch: true })
const error = { status: 500 }
const failed = myMessagesFailed('customer', error)
const byItself = (request: Action): Action => Object.assign({ isQuiet: true }, request)
const listed = [first, found(['m1'])]

test.each<[string, Action[], object]>([
  ['nothing was asked for', [], { shows: 'waiting' }],
  ['the first rows are on their way', [first], { shows: 'waiting' }],
  ['they did not come', [first, failed], { shows: 'failed', error }],
  ['somebody tries again', [first, failed, first], { shows: 'waiting' }],
  ['another try runs by itself', [first, failed, byItself(first)], { shows: 'failed', error }],
  ['there are none', [first, found([])], { shows: 'empty' }],
  ['there are more', listed, { shows: 'rows', end: 'more' }],
  ['these are all', [first, found(['m1'], false)], { shows: 'rows', end: 'end' }],
  ['the next page is on its way', [...listed, next], { shows: 'rows', end: 'loading' }],
  ['the next page did not come', [...listed, next, failed], { shows: 'rows', end: 'failed', error }],
  ['it is tried again', [...listed, next, failed, byItself(next)], { shows: 'rows', end: 'failed', error }],
  ['a refresh runs', [...listed, first], { shows: 'rowsFromBefore', replacement: 'loading' }],
  [
    'a refresh failed',
    [...listed, first, failed],
    { shows: 'rowsFromBefore', replacement: 'failed', end: 'more', error },
  ],
])('a list shows what it has and what becomes of it: %s', (_, actions, state) => {
  const list = selectInbox('customer')(after(...actions))
  expect(listStateOf(list, list.messagesToView.length)).toEqual(state)
})

test('a list that comes whole has no next page, so that each load replaces it', () => {
  const { WishListScreen: list } = after(
    fetchMyWishlist(),
    wishlistLoaded(['a']),
    fetchMyWishlist(),
    wishlistFailed(error),
  )
  expect(listStateOf(list, 1)).toEqual({ shows: 'rowsFromBefore', replacement: 'failed', end: 'end', error })
})

test('a list that is read again and again says that there is nothing until there is something', () => {
  const state = (...actions: Action[]) => steadyListStateOf(selectInbox('customer')(after(...actions)), 0)
  const empty = myMessagesLoaded('customer', { messagesToView: [], endCursor: 2, isNewSearch: true })
  expect([state(first), state(first, empty, first)]).toEqual([{ shows: 'waiting' }, { shows: 'empty' }])
})
