import { expect, it } from 'vitest'
import * as booking from './booking.ts'
import { after, initialState } from './testState.ts'

const money = (amount: number) => ({ amount, currency: 'USD' })

it('opening an order shows nothing of what was done to the one before', () => {
  const opened = after(
    booking.bookingLoaded(['l1'], { liveTitle: 'Friday' }),
    booking.offerPlaced(),
    booking.bookingMutated(),
    booking.labelPrinted('https://label'),
    booking.fetchBooking('b2'),
  )
  expect(opened.bookingScreen).toEqual({ ...initialState.bookingScreen, isLoading: true, listingsToView: ['l1'] })
})

it('a price preview stands until the next one or until the offer form lets it go', () => {
  const preview = { lineItems: [], payinTotal: money(500), payoutTotal: money(450) }
  const shown = [booking.lineItemsLoaded(preview), booking.fetchLineItems('l1', 6), booking.lineItemsFailed({})]
  expect(after(...shown).bookingScreen).toMatchObject({ ...preview, resultOnLineItems: 'failure' })
  expect(after(...shown, booking.resetLineItems()).bookingScreen).toMatchObject({
    lineItems: null,
    payinTotal: null,
    payoutTotal: null,
    resultOnLineItems: null,
  })
})
