import { expect, test } from 'vitest'
import { getLinkNavigationParams, getWebUrl } from '../../navigation/links.ts'
import { pathOfSearch } from './pathOfSearch.ts'

test('a shared search is opened as it was, without what only its owner sees', () => {
  const search = {
    keywords: 'pink & white 50%',
    pub_genus: ['monstera', 'hoyas'],
    meta_verified: true,
    price: '1000,',
    sort: undefined,
    date: '2027-01-01T00:00:00Z',
    displayValues: { searchIdToSaveInHistory: 'Pink ones' },
  }
  const target = getLinkNavigationParams({ url: getWebUrl(pathOfSearch(search)) })
  expect(target?.navigationParams.searchFilters).toEqual({
    keywords: 'pink & white 50%',
    pub_genus: 'monstera,hoyas',
    meta_verified: 'true',
    price: '1000,',
  })
})
