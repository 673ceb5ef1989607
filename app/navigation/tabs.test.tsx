import { act, cleanup, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Listing } from '../domain/records/records.ts'
import { lastVisitStored, saveInitialRoute } from '../store/app.ts'
import { updateRecords } from '../store/entities.ts'
import { type RootState, rootReducer } from '../store/root.ts'
import { authSucceeded, deleteToken, restoreToken } from '../store/session.ts'
import { getCurrentUser } from '../store/users/currentUser.ts'
import { selectMyFeedBadge } from './badges.ts'
import type { RouteName } from './routes.ts'
import { navigate } from './service.ts'
import { openScreens, startApp } from './testing.tsx'

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => {}))
afterEach(cleanup)

const tabNames = () => screen.getAllByRole('tab').map(tab => tab.textContent)
const counts = (privateData: object) => updateRecords({ myUser: () => ({ privateData: { ...privateData } }) })

test('a visitor sees six tabs, and counts only beside those that have any', async () => {
  const { dispatch } = await startApp()
  expect(tabNames()).toEqual(['My Feed', 'Discover', 'Live', 'Sell', 'Messages', 'Profile'])

  await dispatch(
    counts({ messagesBadge: 3, bookingsRequestBadge: 100, bookingsIncomeBadge: 0, bookingsOthersBadge: 20 }),
  )
  expect(tabNames()).toEqual(['My Feed', 'Discover', 'Live', 'Sell', '3Messages', '120Profile'])
})

const visit = Date.parse('2027-01-01T12:00:00.000Z')
const listing = (publishOrRestockTimestamp?: unknown) =>
  ({ publicData: { publishOrRestockTimestamp } }) as unknown as Listing

test.each([
  [Array(10).fill(visit + 1), '9+'],
  [Array(9).fill(visit + 1), 9],
  [[visit, visit - 1, undefined, 'no date', '2027-01-01T12:00:00.001Z'], 1],
  [[], undefined],
])('of the listings published at %j the feed counts %s', (times, badge) => {
  const listings = Object.fromEntries(times.map((time, i) => [`${i}`, listing(time)]))
  const actions = [lastVisitStored(new Date(visit).toISOString()), updateRecords({ listings: () => listings })]
  const state = actions.reduce<RootState | undefined>(rootReducer, undefined) as RootState
  const ids = [...Object.keys(listings), ...Object.keys(listings), 'unknown']
  expect(selectMyFeedBadge({ ...state, MyFeedScreen: { ...state.MyFeedScreen, listingsToView: ids } })).toBe(badge)
})

test('an open screen gives way to its prompt and comes back as the person signs out and in', async () => {
  const asked = vi.fn()
  const { dispatch } = await startApp({ watcher: ({ every }) => every(getCurrentUser, asked) })
  const shown = () => screen.getAllByRole('heading').at(-1)?.textContent
  await act(async () => navigate('LiveBetaNeedPermission'))
  expect(shown()).toBe('Why Sell on Fernquill?')
  expect(screen.getByRole('button', { name: 'Close' })).toBeTruthy()

  await dispatch(authSucceeded())
  await screen.findByRole('button', { name: 'Request Early Access' })
  await dispatch(deleteToken())
  expect(shown()).toBe('Why Sell on Fernquill?')
  expect(asked).toHaveBeenCalled()
  asked.mockClear()

  await dispatch(restoreToken('kept'))
  await screen.findByRole('button', { name: 'Request Early Access' })
  expect(asked).toHaveBeenCalled()
})

const asks = (screenNavigation: RouteName, navigationParams = {}) =>
  saveInitialRoute({ screenNavigation, navigationParams })

test('what start-up or a link asks for opens each time it changes, and not again when the app is drawn anew', async () => {
  const { store, dispatch } = await startApp({ before: [asks('MyFeed')] })
  expect(openScreens()).toBe('Main(Main(MyFeed(MyFeed)))')
  await dispatch(asks('ProfileModal', { userId: 'ann' }))
  expect(openScreens()).toBe('Main(Main(MyFeed(MyFeed))) ProfileModal')
  await act(async () => navigate('MyFeed'))
  await dispatch(asks('ProfileModal', { userId: 'ann' }))
  expect(openScreens()).toBe('Main(Main(MyFeed(MyFeed))) ProfileModal')

  cleanup()
  await startApp({ store })
  expect(openScreens()).toBe('Main(Main(Explore(Home)))')
})
