import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import type { Bid } from '../../domain/buying/bids.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import { BidHistory } from './BidHistory.tsx'

const bid = (amount: number, type?: string): Bid => ({
  amount,
  type,
  date: '2027-01-02T12:00:00Z',
  bidder: { profile: { metadata: { username: 'plantlover' } } },
})

function draw(...first: Bid[]) {
  const store = createAppStore([], {}, error => expect(error).toBeUndefined())
  const put = (bidHistory: Bid[]) => {
    const orchid = { _id: 'orchid', id: { uuid: 'orchid' }, publicData: {}, metadata: { bidHistory } }
    store.dispatch(updateRecords({ listings: () => ({ orchid }) }))
  }
  put(first)
  const { container } = render(
    <Provider store={store}>
      <BidHistory listingId="orchid" />
    </Provider>,
  )
  return { container, put }
}

test.each([
  [0, ''],
  [1, 'Previous bids (1)'],
  [2, 'Previous bids (2)'],
])('with %i bids there are no more to see', (count, text) => {
  const { container } = draw(...Array.from({ length: count }, (_, place) => bid(3000 - place)))
  expect(container.textContent).toContain(text)
  expect(screen.queryAllByRole('row')).toHaveLength(count)
  expect(screen.queryByRole('button')).toBeNull()
})

test('all bids stand in a sheet, which follows the auction', async () => {
  const { put } = draw(bid(3000, 'auto'), bid(2000), bid(1000))
  expect(screen.getAllByRole('row')).toHaveLength(2)
  fireEvent.click(screen.getByRole('button', { name: 'Click to see more...' }))
  const sheet = within(await screen.findByRole('dialog', { name: 'History' }))
  await waitFor(() => expect(sheet.getAllByRole('row')).toHaveLength(3))
  expect(sheet.getByRole('cell', { name: '$30.00, Automatic bid' })).toBeTruthy()
  act(() => put([bid(4000), bid(3000, 'auto'), bid(2000), bid(1000)]))
  await waitFor(() => expect(sheet.getAllByRole('row')).toHaveLength(4))
})
