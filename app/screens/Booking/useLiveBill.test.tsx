/*
 * Checks which total useLiveBill takes for an order of a show, using a real store with a loaded
 * bill and a hook rendered inside its Provider.
 */
import { renderHook } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import type { Booking } from '../../domain/records/records.ts'
import { bookingLoaded } from '../../store/orders/orders.ts'
import { createAppStore } from '../../store/store.ts'
import { useLiveBill } from './useLiveBill.ts'

/**
 * Amounts are held in cents: dollars(55) is 5500.
 */
const dollars = (amount: number) => ({ amount: amount * 100, currency: 'USD' })

// The store's bill says 55 and the order itself 34, so the total shows which was used. The title
// comes from the store's bill in both cases.
test.each([
  ['paid', 'confirm-payment', 55],
  ['won and still to be paid', 'request-payment-after-bid', 34],
])('an order of a show that is %s has the right total', (_, last, total) => {
  const store = createAppStore([], {}, () => {})
  store.dispatch(bookingLoaded('o', { liveTitle: 'Aroids', lineItems: [], payinTotal: dollars(55) }))
  const order = {
    _id: 'o',
    liveId: 'l',
    attributes: { lastTransition: `transition/${last}`, payinTotal: dollars(34) },
  } as Booking
  const { result } = renderHook(() => useLiveBill(order), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  })
  expect(result.current).toMatchObject({ title: 'Aroids', bill: { attributes: { payinTotal: dollars(total) } } })
})
