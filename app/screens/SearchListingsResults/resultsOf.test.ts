import { expect, test } from 'vitest'
import type { Data } from '../../domain/records.ts'
import {
  fetchListings,
  fetchQuickListings,
  listingsFailed,
  listingsLoaded,
  listingsScreen,
} from '../../store/listings.ts'
import { resultsOf } from './resultsOf.ts'

const [monstera, hoyas, elsewhere] = [{ pub_genus: 'monstera' }, { pub_genus: 'hoyas' }, { pub_genus: 'monstera' }]
const asked = (filters: Data, isNewSearch = true) => fetchListings({ filters, isNewSearch })
const found = (filters: Data, ...listingsToView: string[]) =>
  listingsLoaded({ filters, isNewSearch: true, listingsToView, totalItems: listingsToView.length, hasNextPage: true })
const lost = listingsFailed({ status: 401 })

const listed = [asked(monstera), found(monstera, 'a', 'b')]
const all = { ids: ['a', 'b'], isLoading: false, hasFailed: false, hasNextPageFailed: false, hasNextPage: true }
const waiting = { ids: [], isLoading: true, hasFailed: false, hasNextPageFailed: false }

test.each([
  ['its own results', [monstera], listed, all],
  ['no others while a new search loads', [hoyas, monstera], [...listed, asked(hoyas)], waiting],
  [
    'those before when it fails',
    [hoyas, monstera],
    [...listed, asked(hoyas), lost],
    { ...all, hasFailed: true, hasNextPage: false },
  ],
  [
    'what is there when a page fails',
    [monstera],
    [...listed, asked(monstera, false), lost],
    { ...all, hasNextPageFailed: true },
  ],
  ['nothing of another screen', [monstera], [...listed, asked(elsewhere), found(elsewhere, 'c')], waiting],
  [
    'nothing of another screen when its own fails',
    [monstera],
    [asked(elsewhere), found(elsewhere, 'c'), asked(monstera), lost],
    { ...waiting, isLoading: false, hasFailed: true },
  ],
  ['no invoices', [monstera], [...listed, fetchQuickListings()], waiting],
])('a screen shows %s', (_, searches, actions, shown) => {
  expect(resultsOf(searches, actions.reduce(listingsScreen, undefined as never))).toMatchObject(shown)
})
