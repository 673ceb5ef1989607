import { act, render, screen, waitFor } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import { settings } from '../../../settings.ts'
import { paymentPageOpened } from '../../../store/buying/checkout.ts'
import { updateRecords } from '../../../store/entities.ts'
import { saveShippingRate, userShippingRatesLoaded } from '../../../store/live/shipping.ts'
import { createAppStore } from '../../../store/store.ts'
import { UserPaymentSettingsProvider, useUserPaymentSettings } from './UserPaymentSettingsProvider.tsx'

const address = { street1: '1 Main Street' }
const rates = { rates: [{ object_id: 'ups', amount: 9 }], isDomesticShipping: true }

const Bid = ({ onBid }: { onBid: () => void }) => {
  const { withSettingsCheck, settingsModal, closeSettingsModal } = useUserPaymentSettings()
  return (
    <>
      <button onClick={() => withSettingsCheck(onBid)}>Bid</button>
      {settingsModal && <button onClick={closeSettingsModal}>Close settings</button>}
    </>
  )
}

test('a bid goes out once there is a card and a rate for the address of now', async () => {
  const store = createAppStore([], {}, () => {})
  const myUser = (more: object) =>
    act(() => void store.dispatch(updateRecords({ myUser: () => ({ id: 'u1', ...more }) })))
  const onBid = vi.fn()
  const room = (isOpen: boolean) => (
    <Provider store={store}>
      {isOpen && (
        <UserPaymentSettingsProvider liveId="show">
          <Bid onBid={onBid} />
        </UserPaymentSettingsProvider>
      )}
    </Provider>
  )
  const { rerender } = render(room(true))
  const isAsked = () => {
    act(() => screen.getByText('Bid').click())
    const asked = screen.queryByText('Close settings')
    act(() => asked?.click())
    return asked !== null
  }

  expect(isAsked()).toBe(true)
  const card = { id: 'c1', stripePaymentMethodId: 'pm', card: { brand: 'visa', last4Digits: '4242' } }
  myUser({ protectedData: { address }, cardPaymentMethods: [card] })
  expect(isAsked()).toBe(true)
  act(() => void store.dispatch(userShippingRatesLoaded('show', rates, { shippingAddressTo: address })))
  act(() => void store.dispatch(saveShippingRate('show', 'ups')))
  expect(isAsked()).toBe(false)
  expect(onBid).toHaveBeenCalledOnce()
  myUser({ protectedData: { address: { street1: '2 Side Street' } }, cardPaymentMethods: [card] })
  expect(isAsked()).toBe(true)

  // Whoever leaves the room in the middle of four payments has left these, too.
  act(() => void store.dispatch(paymentPageOpened('show', settings.webBaseUrl)))
  rerender(room(false))
  await waitFor(() => expect(store.getState().checkoutScreen.show?.paymentPage).toBeNull())
})
