import { expect, it } from 'vitest'
import * as booking from './booking.ts'
import { offerAccepted } from './offers.ts'
import { after, initialState } from './testState.ts'

const money = (amount: number) => ({ amount, currency: 'USD' })

it('opening an order shows nothing of what was done to the one before', () => {
  const opened = after(
    booking.bookingLoaded(['l1'], { liveTitle: 'Friday' }),
    offerAccepted(),
    booking.bookingMutated(),
    booking.labelPrinted('https://label'),
    booking.fetchBooking('b2'),
  )
  expect(opened.bookingScreen).toEqual({ ...initialState.bookingScreen, isLoading: true, listingsToView: ['l1'] })
})

it('no price preview stands beside an amount that it is not for', () => {
  const preview = { lineItems: [], payinTotal: money(500), payoutTotal: money(450) }
  expect(after(booking.lineItemsLoaded(preview)).bookingScreen).toMatchObject(preview)
  const asked = after(booking.lineItemsLoaded(preview), booking.fetchLineItems('l1', 6)).bookingScreen
  expect(asked).toMatchObject({ lineItems: null, payinTotal: null, payoutTotal: null, isLoadingLineItems: true })
})
