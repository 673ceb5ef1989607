import { act, fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import type { Listing } from '../../domain/records/records.ts'
import { navigate } from '../../navigation/service.ts'
import { resourceListingsLoaded } from '../../store/discovery/foundListings.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import { TrendingLivesRow } from './TrendingLivesRow.tsx'

vi.mock('../../navigation/service.ts', () => ({ navigate: vi.fn() }))
const minute = 60_000

test.each([
  ['one on air', 'holly, LIVE', -1, -30, 'LiveSession'],
  ['one on air before its time', 'holly, LIVE', -1, 30, 'LiveSession'],
  ['one that is yet to come', 'holly', -5, 30, 'LiveSessionWaiting'],
  ['one that has fallen silent', 'holly', -5, -30, 'LiveSession'],
  ["one's own", 'holly, LIVE', -1, -30, 'EditLiveSession', 'holly'],
])('%s', (_, name, lastSign, start, route, myId = 'iris') => {
  const store = createAppStore([], {}, () => {})
  store.dispatch(updateRecords({ myUser: () => ({ id: myId }) }))
  render(
    <Provider store={store}>
      <TrendingLivesRow />
    </Provider>,
  )
  expect(document.body.textContent).toBe('')

  const show: Listing = {
    _id: 'show',
    id: { uuid: 'show' },
    authorId: 'holly',
    authorUserName: 'holly',
    publicData: {
      liveAt: Date.now() + lastSign * minute,
      liveDate: new Date(Date.now() + start * minute).toISOString(),
    },
    metadata: {},
  }
  act(() => {
    store.dispatch(updateRecords({ listings: () => ({ show }) }))
    store.dispatch(
      resourceListingsLoaded('trendingLives', ['show'], { isNewSearch: true, hasNextPage: false, endCursor: 2 }),
    )
  })
  fireEvent.click(screen.getByRole('button', { name }))
  expect(vi.mocked(navigate).mock.lastCall).toEqual([route, expect.objectContaining({ liveId: 'show' })])
})
