/*
 * Renders real tiles against a real store and checks what they show, what they open and when they
 * draw again. Only the navigation and the image are replaced by mocks. `show` and `showAs` fill
 * the store before they render, and hand back `put`, with which a test changes a record
 * afterwards. The clock stands at the start of 2030, and the dates of the auctions are chosen to
 * fit it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { beforeEach, expect, test, vi } from 'vitest'
import type { ListingData } from '../../domain/records/listingData.ts'
import type { Listing } from '../../domain/records/records.ts'
import { isOpen, push } from '../../navigation/service.ts'
import { feesLoaded } from '../../store/app.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import type { CardLayout } from './cardSizes.ts'
import { ListingTile } from './ListingTile.tsx'

vi.mock('../../navigation/service.ts', () => ({ isOpen: vi.fn(), push: vi.fn() }))
const drawn = vi.fn()
// Draws nothing and only notes whose photo was asked for. Vitest moves vi.mock above the imports,
// but `drawn` is read only when an image is drawn, and by then it exists.
vi.mock('expo-image', () => ({ Image: ({ recyclingKey }: { recyclingKey: string }) => void drawn(recyclingKey) }))
beforeEach(() => {
  vi.clearAllMocks()
  vi.useFakeTimers({ now: Date.parse('2030-01-01T00:00:00Z') })
})

/**
 * The price is in cents: 1050 and the fee of 5 dollars loaded below make the $15.50 that the tests
 * expect. Later arguments win, so `values` can replace any field, even `publicData`.
 */
const plant = (_id: string, publicData: ListingData = {}, values: Partial<Listing> = {}): Listing => ({
  _id,
  id: { uuid: _id },
  name: _id,
  price: { amount: 1050, currency: 'USD' },
  images: [{ url: '/photo' }],
  publicData,
  metadata: {},
  ...values,
})

function show(...plants: Listing[]) {
  return showAs('column', ...plants)
}
function showAs(layout: CardLayout, ...plants: Listing[]) {
  const store = createAppStore([], {}, () => {})
  // Copies the map and replaces one entry, so the records of the other plants stay the same
  // objects. The last test relies on this.
  const put = (one: Listing) => store.dispatch(updateRecords({ listings: now => ({ ...now, [one._id]: one }) }))
  // Without the fees in the store, the cards could not show the sums that the tests expect.
  store.dispatch(feesLoaded({ fixedFeeTier1: 5, fixedFeeTier2: 10, initialFee: 5 }))
  plants.forEach(put)
  render(
    <Provider store={store}>
      {plants.map(({ _id }) => (
        <ListingTile heart="never" key={_id} id={_id} layout={layout} params={{ isNested: true }} />
      ))}
    </Provider>,
  )
  return put
}

/**
 * Its 3100 cents show as $31: no fee is added to an auction's amount, unlike to the price of a
 * plain listing.
 */
const auction = { type: 'auction', currentAmount: 3100 } as const
const soldOut = { isSoldOut: true }

// Each case has its name, the listing, the label of the card's button and the texts in the order
// of the document. The auction that goes on is also marked as sold out, to show that this does not
// count for auctions. Its end is 2 days, 4 hours, 5 minutes and 6 seconds away, and the badge
// leaves out the seconds.
test.each<[string, Listing, label: string, texts: string]>([
  ['a plain one', plant('Fern'), 'Fern, $15.50', 'Global $15.50 Fern'],
  [
    'one with its place and its seller',
    plant('Fern', { location: { city: 'Miami', state: 'FL' } }, { authorUserName: 'rowan' }),
    'Fern, $15.50, Miami, FL, by rowan',
    'Global $15.50 Fern Miami, FL rowan',
  ],
  [
    'one that ships for free, to some countries',
    plant('Fern', { ownShipping: true, allowedShippingCountries: ['US'], canMakeOffers: true }),
    'Fern, $15.50, Free Shipping',
    'Free Shipping Regional $15.50 Fern Offer',
  ],
  [
    'one that is sold out',
    plant('Fern', { ownShipping: true, inStock: false }, soldOut),
    'Fern, $15.50, Sold out',
    'Sold out Sold out Global $15.50 Fern',
  ],
  [
    'one that its seller took down',
    plant('Fern', {}, { deleted: true }),
    'Fern, $15.50, Closed',
    'Closed Global $15.50 Fern',
  ],
  [
    'an auction that goes on',
    plant('Fern', { ...auction, auctionDate: '2030-01-03T04:05:06Z' }, soldOut),
    'Fern, $31, Auction',
    '2d 4h 5m Global $31 Fern Auction',
  ],
  [
    'one whose end has passed',
    plant('Fern', { ...auction, auctionDate: '2029-12-31T00:00:00Z' }),
    'Fern, $31, Auction, Closed',
    'Closed Global $31 Fern Auction',
  ],
  [
    'a closed one',
    plant('Fern', { ...auction, closedAuction: true, ownShipping: true }),
    'Fern, $31, Auction, Closed',
    'Closed Global $31 Fern Auction',
  ],
])('%s', (_, listing, label, texts) => {
  show(listing)
  expect(screen.getByRole('button', { name: label })).toBeTruthy()
  expect(textsShown()).toBe(texts)
})

/**
 * The order of the texts is that of the elements in the document, not the one seen on the screen.
 * The filter looks at an element's own aria-hidden, not at that of its parents.
 */
const textsShown = () => {
  const leaves = [...document.querySelectorAll('[dir=auto]:not([aria-hidden=true])')]
  return leaves.map(({ textContent }) => textContent).join(' ')
}

// Fern names a seller and so has both of the images looked for; Moss has no seller and adds none.
// Moss takes offers too, but as an auction among results it leaves out that tag. Neither says
// where it ships to.
test('among the results of a search, it says more of how to pay and of the seller', () => {
  const offers = { canMakeOffers: true, canPayWithKlarna: true }
  const seller = { authorUserName: 'rowan', authorIsIntl: true, authorIsStarter: true }
  showAs('result', plant('Fern', offers, seller), plant('Moss', { ...auction, ...offers, closedAuction: true }))
  expect(textsShown()).toBe('$15.50 Fern rowan Offer Pay In 4 Closed $31 Moss Auction Pay In 4')
  expect(screen.getAllByRole('img', { name: /^(Intl. Seller|Starter Plan)$/ })).toHaveLength(2)
})

// The tags are pressed twice. At first the mocked isOpen returns undefined, so both of them push a
// page; then it returns true and neither does. With the card itself that makes three calls.
test('the card opens the page, its tags the search', () => {
  show(plant('Fern', { ...auction, variegation: 'yes' }))
  fireEvent.click(screen.getByRole('button', { name: /^Fern/ }))
  const params = { isNested: true, listingId: 'Fern', alreadyFetched: true }
  const tags = () => ['Auction', 'Variegated'].forEach(name => fireEvent.click(screen.getByRole('button', { name })))
  tags()
  // These are the results already.
  vi.mocked(isOpen).mockReturnValue(true)
  tags()
  expect(vi.mocked(push).mock.calls).toEqual([
    ['Listing', { screen: 'Listing', params }],
    ['SearchListingsResults', { searchFilters: { pub_type: 'auction' } }],
    ['SearchListingsResults', { searchFilters: { pub_variegation: 'yes' } }],
  ])
})

// An hour less two seconds leaves 59 minutes and 58 seconds, and no photo is drawn for it. Then
// the price of Moss becomes 20 dollars, shown as $25 with the fee.
test('only what changes is drawn again: one card, or nothing but its countdown', () => {
  const auctionDate = '2030-01-01T01:00:00Z'
  const put = show(plant('Fern', { ...auction, auctionDate }), plant('Moss'))
  // Forgets the first draw, in which both photos took part.
  drawn.mockClear()
  act(() => void vi.advanceTimersByTime(2000))
  expect(screen.getByText('0h 59m 58s')).toBeTruthy()
  expect(drawn).not.toHaveBeenCalled()
  act(() => void put(plant('Moss', {}, { price: { amount: 2000, currency: 'USD' } })))
  expect(screen.getByText('$25')).toBeTruthy()
  // A set, because it matters whose photo was drawn and not how often.
  expect(new Set(drawn.mock.calls.flat())).toEqual(new Set(['Moss']))
})
