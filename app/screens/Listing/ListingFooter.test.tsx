import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import type { ListingData } from '../../domain/records/listingData.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { navigate, navigationRef } from '../../navigation/service.ts'
import { startApp } from '../../navigation/testing.tsx'
import { feesLoaded } from '../../store/app.ts'
import { fetchShippingRates } from '../../store/buying/checkout.ts'
import { updateRecords } from '../../store/entities.ts'
import { bookingFailed, bookingLoaded } from '../../store/orders/orders.ts'
import { authSucceeded } from '../../store/session.ts'
// Fetched before the first test, which would wait for it otherwise.
import './ListingScreenContainer.tsx'

afterEach(cleanup)

const usd = (amount: number) => ({ amount, currency: 'USD' })
const records = (publicData: ListingData, quantity: number) =>
  updateRecords({
    myUser: () => ({ id: 'iris' }),
    listings: () => ({
      hoya: {
        _id: 'hoya',
        id: { uuid: 'hoya' },
        authorId: 'rowan',
        state: 'published',
        price: usd(5000),
        publicData: { type: 'sell', ...publicData },
        metadata: {},
        currentStock: { quantity },
      },
    }),
  })

/** An offer of $30, after this step. */
const order = (step: string) => {
  const lastTransition = `transition/${step}`
  const price = { unitPrice: usd(3000), lineTotal: usd(3000), includeFor: ['customer'], reversal: false } as const
  const lineItems = [{ code: 'line-item/units', quantity: 1, ...price }]
  return updateRecords({
    bookings: () => ({ order: { _id: 'order', listingId: 'hoya', attributes: { lastTransition, lineItems } } }),
  })
}

const checkout = { listingId: 'hoya', bookingId: undefined }
const offersByCustomers = { iris: { transactionId: 'talk' } }

test('the last plant is for sale to whoever has begun to buy it, and a second tap opens no second checkout', async () => {
  const protectedData = { stripePaymentIntents: { default: { stripePaymentIntentId: 'pi' } } }
  const transition = 'transition/request-payment'
  const attributes = {
    lastTransition: transition,
    lastTransitionedAt: new Date(),
    transitions: [{ transition, by: 'customer' }],
    protectedData,
  }
  const { store } = await startApp({
    before: [
      authSucceeded(),
      feesLoaded({ fixedFeeTier1: 4, fixedFeeTier2: 8, initialFee: 5 }),
      records({}, 0),
      updateRecords({
        bookings: () => ({
          b0: { _id: 'b0', listingId: 'hoya', attributes: { ...attributes, lastTransitionedAt: new Date(0) } },
          b1: { _id: 'b1', listingId: 'hoya', attributes },
        }),
      }),
    ],
  })
  await act(async () => navigate('Listing', { screen: 'Listing', params: { listingId: 'hoya', alreadyFetched: true } }))
  const buy = await screen.findByRole('button', { name: 'Buy $54' })
  expect(screen.queryByText('SOLD OUT')).toBeNull()
  fireEvent.click(buy)
  act(() => void store.dispatch(fetchShippingRates({ listingId: 'hoya' })))
  fireEvent.click(buy)
  expect(store.getState().checkoutScreen.hoya?.listingId).toBe('hoya')
})

test('an offer that was accepted since its order was stored is bought at its price alone', async () => {
  const { dispatch } = await startApp({
    before: [
      authSucceeded(),
      feesLoaded({ fixedFeeTier1: 4, fixedFeeTier2: 8, initialFee: 5 }),
      records({}, 3),
      order('negotiate-amount'),
    ],
  })
  const params = { listingId: 'hoya', bookingId: 'order', alreadyFetched: true }
  await act(async () => navigate('Listing', { screen: 'Listing', params }))
  await screen.findByRole('button', { name: 'Share' })
  expect(screen.queryByRole('button', { name: /^Buy/ })).toBeNull()
  await dispatch(bookingFailed('order', { status: 0 }))
  expect(await screen.findByRole('button', { name: 'Try again' })).toBeTruthy()
  await dispatch(order('provider-accept-offer'))
  await dispatch(bookingLoaded('order'))
  expect(await screen.findByRole('button', { name: 'Buy now' })).toBeTruthy()
  expect(screen.getByText('$30.00')).toBeTruthy()
})

test.each<[string, ListingData, number, ListingPage, presses: string[], route: string, params: object]>([
  ['the last one', {}, 1, {}, ['Buy $54'], 'Checkout', { ...checkout, quantity: 1 }],
  ['some of several', {}, 3, {}, ['Buy $54', 'Quantity: more', 'Checkout'], 'Checkout', { ...checkout, quantity: 2 }],
  ['an invoice', { isQuickSell: true }, 4, {}, ['Buy now'], 'Checkout', { ...checkout, quantity: 4 }],
  [
    'what an offer was accepted for',
    {},
    0,
    { bookingId: 'order', canBuyOffer: true },
    ['Buy now'],
    'Checkout',
    { ...checkout, quantity: 1, bookingId: 'order' },
  ],
  ['for less', {}, 3, {}, ['Offer'], 'MakeListingOffer', { listingId: 'hoya' }],
  [
    'after an offer',
    { offersByCustomers },
    3,
    {},
    ['Offer'],
    'Messenger',
    { txId: 'talk', listingId: 'hoya', recipientId: 'rowan', asUserType: 'customer' },
  ],
  [
    'in an auction',
    { type: 'auction', currentAmount: 7000 },
    1,
    {},
    ['Place bid'],
    'BidListing',
    { listingId: 'hoya' },
  ],
])('a plant is bought: %s', async (_, publicData, quantity, params, presses, route, expected) => {
  await startApp({
    before: [
      authSucceeded(),
      feesLoaded({ fixedFeeTier1: 4, fixedFeeTier2: 8, initialFee: 5 }),
      records(publicData, quantity),
      order('provider-accept-offer'),
    ],
  })
  await act(async () =>
    navigate('Listing', { screen: 'Listing', params: { listingId: 'hoya', alreadyFetched: true, ...params } }),
  )
  for (const name of presses.slice(0, -1)) fireEvent.click(await screen.findByRole('button', { name }))
  // A button that has just come takes no press for a moment.
  await waitFor(() => {
    const last = screen.queryByRole('button', { name: presses.at(-1) })
    if (last) fireEvent.click(last)
    expect(navigationRef.getCurrentRoute()).toMatchObject({ name: route, params: expected })
  })
})

test.each<[string, ListingData, says: string[]]>([
  ['sale', {}, ['$54', 'QTY. 2']],
  ['auction', { type: 'auction', currentAmount: 7000 }, ['$70', 'Reserve not met']],
])('a seller, who has no bar, reads the price of their own %s under its name', async (_, publicData, says) => {
  await startApp({
    before: [
      authSucceeded(),
      feesLoaded({ fixedFeeTier1: 4, fixedFeeTier2: 8, initialFee: 5 }),
      records(publicData, 2),
      updateRecords({ myUser: () => ({ id: 'rowan' }) }),
    ],
  })
  await act(async () => navigate('Listing', { screen: 'Listing', params: { listingId: 'hoya', alreadyFetched: true } }))
  await screen.findByRole('button', { name: 'Share' })
  for (const text of says) expect(screen.getByText(text)).toBeTruthy()
  expect(screen.queryByRole('button', { name: /^(Buy|Offer|Place bid)/ })).toBeNull()
})
