import { act, fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { beforeEach, expect, test, vi } from 'vitest'
import type { ListingData } from '../../domain/records/listingData.ts'
import type { Listing } from '../../domain/records/records.ts'
import { feesLoaded } from '../../store/app.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import { FeedListingCard } from './FeedListingCard.tsx'

const drawn = vi.fn()
vi.mock('expo-image', () => ({ Image: ({ recyclingKey }: { recyclingKey: string }) => void drawn(recyclingKey) }))
beforeEach(() => void vi.useFakeTimers({ now: Date.parse('2030-01-01T00:00:00Z') }))

const plant = (_id: string, publicData: ListingData = {}, values: Partial<Listing> = {}): Listing => ({
  _id,
  id: { uuid: _id },
  name: 'Fern of the woods 🌱',
  price: { amount: 1050, currency: 'USD' },
  images: [{ url: '/photo' }],
  publicData,
  metadata: {},
  ...values,
})

function show(...plants: Listing[]) {
  const store = createAppStore([], {}, () => {})
  const put = (one: Listing) => store.dispatch(updateRecords({ listings: now => ({ ...now, [one._id]: one }) }))
  store.dispatch(feesLoaded({ fixedFeeTier1: 5, fixedFeeTier2: 10, initialFee: 5 }))
  plants.forEach(put)
  const open = vi.fn()
  render(
    <Provider store={store}>
      {plants.map(({ _id }) => (
        <FeedListingCard key={_id} id={_id} onPress={open} />
      ))}
    </Provider>,
  )
  return { put, open }
}

const auction = { type: 'auction', currentAmount: 3100, auctionDate: '2030-01-03T04:05:06Z' } as const

test.each<[string, Listing, texts: string, hearts: number]>([
  ['a plain one', plant('a'), '$15.50 Fern of the woods\u00a0🌱', 1],
  [
    'one of a verified seller that ships for free',
    plant('a', { ownShipping: true }, { authorIsVerified: true }),
    'Free 📦 $15.50 Fern of the woods',
    1,
  ],
  [
    'one that is sold out',
    plant('a', { ownShipping: true, inStock: false }, { isSoldOut: true }),
    'Sold out Sold out $15.50 Fern of the woods\u00a0🌱',
    0,
  ],
  ['an auction that goes on', plant('a', auction), '2d 4h 5m $31 Fern of the woods\u00a0🌱', 1],
  [
    'a closed one',
    plant('a', { ...auction, closedAuction: true, ownShipping: true }),
    'Closed $31 Fern of the woods\u00a0🌱',
    0,
  ],
])('%s', (_, listing, texts, hearts) => {
  show(listing)
  const leaves = [...document.querySelectorAll('[dir=auto]:not([aria-hidden=true])')]
  expect(leaves.map(({ textContent }) => textContent).join(' ')).toBe(texts)
  expect(screen.queryAllByRole('switch')).toHaveLength(hearts)
})

test('a tap names the plant; a changed one is drawn again alone', () => {
  const { put, open } = show(plant('a'), plant('b', {}, { name: 'Moss' }))
  fireEvent.click(screen.getByRole('button', { name: 'Moss, $15.50' }))
  expect(open.mock.calls).toEqual([['b']])
  drawn.mockClear()
  act(() => void put(plant('b', {}, { price: { amount: 2000, currency: 'USD' } })))
  expect(screen.getByText('$25')).toBeTruthy()
  expect(new Set(drawn.mock.calls.flat())).toEqual(new Set(['b']))
})
