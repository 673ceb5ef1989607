import { expect, it } from 'vitest'
import { after } from '../testState.ts'
import * as booking from './pricePreview.ts'

const money = (amount: number) => ({ amount, currency: 'USD' })

it('no price preview stands beside an amount that it is not for', () => {
  const preview = { lineItems: [], payinTotal: money(500), payoutTotal: money(450) }
  expect(after(booking.lineItemsLoaded(preview)).bookingScreen).toMatchObject(preview)
  const asked = after(booking.lineItemsLoaded(preview), booking.fetchLineItems('l1', 6)).bookingScreen
  expect(asked).toMatchObject({ payinTotal: undefined, isLoadingLineItems: true })
})
