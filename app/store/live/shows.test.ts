import { expect, test } from 'vitest'
import type { Listing } from '../../domain/records/records.ts'
import { resourceListingsLoaded } from '../discovery/foundListings.ts'
import { updateRecords } from '../entities.ts'
import { after } from '../testState.ts'
import { livesSessionsSelector } from './shows.ts'
import { selectMyLiveShowValues } from './showValues.ts'

const show = (_id: string, liveAt: number): Listing => ({
  _id,
  id: { uuid: _id },
  publicData: { liveAt },
  metadata: {},
})
const minute = 60_000
const stored = (...shows: Listing[]) =>
  updateRecords({ listings: () => Object.fromEntries(shows.map(one => [one._id, one])) })

test('shows on air come first, each group in the order of its list', () => {
  const shows = [
    show('over', minute),
    show('first', 5 * minute),
    show('silent', 2 * minute),
    show('second', 4 * minute),
    { ...show('gone', 5 * minute), deleted: true },
  ]
  const ids = [...shows.map(({ _id }) => _id), 'unknown']
  const state = after(
    stored(...shows),
    resourceListingsLoaded('trendingLives', ids, { isNewSearch: true, hasNextPage: false, endCursor: 2 }),
  )
  const listed = (now: number, ...without: string[]) =>
    livesSessionsSelector('trendingLives', without)(state, now).map(({ id }) => id)
  expect(listed(5 * minute)).toEqual(['first', 'second', 'over', 'silent'])
  expect(listed(6 * minute + 1, 'over')).toEqual(['first', 'silent', 'second'])
  expect(livesSessionsSelector('heroLives')(state, 0)).toEqual([])
})

test('a host sees their show as it is planned, also before it is known', () => {
  const moderators = { moss: { id: 'moss' } }
  const planned: Listing = {
    ...show('ferns', minute),
    title: 'Ferns',
    authorId: 'holly',
    authorUserName: 'holly',
    publicData: { liveAt: minute, liveDateTimestamp: 5, moderators },
  }
  const state = after(stored(planned))
  expect(selectMyLiveShowValues('ferns')(state)).toMatchObject({ name: 'Ferns', dateTimestamp: 5, moderators })
  expect(selectMyLiveShowValues('other')(state)).toMatchObject({ moderators: {} })
})
