import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { Provider } from 'react-redux'
import { afterEach, expect, test } from 'vitest'
import { settings } from '../../settings.ts'
import { paymentPageOpened } from '../../store/buying/checkout.ts'
import { createAppStore } from '../../store/store.ts'
import { PaymentPage } from './PaymentPage.tsx'

afterEach(cleanup)

test('the page to pay lies over the app until it is closed', async () => {
  const store = createAppStore([], {}, () => {})
  render(
    <Provider store={store}>
      <PaymentPage purchaseId="l1" />
    </Provider>,
  )
  expect(screen.queryByTitle('Web page')).toBeNull()
  const url = `${settings.webBaseUrl}/services/payments/pages/klarna`
  act(() => void store.dispatch(paymentPageOpened('l1', url)))
  expect(await screen.findByTitle('Web page')).toHaveProperty('src', url)
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  await waitFor(() => expect(store.getState().checkoutScreen.l1?.paymentPage).toBeNull())
})
