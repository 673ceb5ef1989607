import { act, renderHook } from '@testing-library/react'
import type { GestureResponderEvent } from 'react-native'
import { Provider } from 'react-redux'
import { beforeEach, expect, test, vi } from 'vitest'
import { home } from '../../../../services/shopper.ts'
import { readRoomData } from '../../../domain/live/room.ts'
import { deepMergeEntities } from '../../../domain/records/entities.ts'
import { updateRecords } from '../../../store/entities.ts'
import { liveDataLoaded, liveUnread, resetLiveData, retrieveLiveData } from '../../../store/live/room.ts'
import { saveShippingRate, shippingRateRetrieved, userShippingRatesLoaded } from '../../../store/live/shipping.ts'
import { createAppStore } from '../../../store/store.ts'
import { noteTap } from '../../ui/lastTap.ts'
import { SheetStage, useBusy } from '../../ui/sheets/SheetStage.tsx'
import { UserPaymentSettingsProvider, useUserPaymentSettings } from '../channel/UserPaymentSettingsProvider.tsx'
import { useAskForMissing } from './useAskForMissing.ts'

vi.mock('@react-navigation/native', async load => ({
  ...(await load<object>()),
  useIsFocused: () => true,
  useNavigation: () => ({ setOptions: () => {} }),
}))

beforeEach(() => {
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

const card = { id: 'c1', stripePaymentMethodId: 'pm', card: { brand: 'visa', last4Digits: '4242' } }

/** The room of a show of host "h1" for this person. */
function enter(myUser: object, { isWanted = true, isBusy = false } = {}) {
  const store = createAppStore([], {}, () => {})
  const change = (mine: object) =>
    act(() => void store.dispatch(updateRecords({ myUser: () => ({ id: 'u1', ...myUser, ...mine }) })))
  change({})
  const { result, rerender } = renderHook(
    ({ isBusy }) => {
      useBusy(isBusy)
      useAskForMissing('show', isWanted)
      return useUserPaymentSettings()
    },
    {
      initialProps: { isBusy },
      wrapper: ({ children }) => (
        <Provider store={store}>
          <SheetStage>
            <UserPaymentSettingsProvider liveId="show">{children}</UserPaymentSettingsProvider>
          </SheetStage>
        </Provider>
      ),
    },
  )
  const opened = async () => {
    await act(() => vi.advanceTimersByTimeAsync(2000))
    const { settingsModal, shippingRatesModal, shippingAddressModal } = result.current
    return { settingsModal, shippingRatesModal, shippingAddressModal }
  }
  const dispatch = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(() => actions.forEach(action => store.dispatch(action)))
  dispatch(
    liveDataLoaded('show', { data: readRoomData({ hostId: 'h1' }), soldListings: [], askedAt: 1 }),
    shippingRateRetrieved('show', {}),
  )
  return { sheets: () => result.current, opened, dispatch, change, setBusy: (isBusy: boolean) => rerender({ isBusy }) }
}
const nothing = { settingsModal: false, shippingRatesModal: false, shippingAddressModal: false }
const choice = [
  userShippingRatesLoaded(
    'show',
    { rates: [{ object_id: 'ups', amount: 9 }], isDomesticShipping: true },
    { shippingAddressTo: home },
  ),
  saveShippingRate('show', 'ups'),
]

test('a viewer is led to what is missing, in its order', async () => {
  expect(await enter({}).opened()).toEqual({ ...nothing, shippingAddressModal: true })
  expect(await enter({ protectedData: { address: { ...home, phone: undefined } } }).opened()).toEqual({
    ...nothing,
    shippingAddressModal: true,
  })
  const { opened, sheets, dispatch, change } = enter({ protectedData: { address: home } })
  expect(await opened()).toEqual({ ...nothing, shippingRatesModal: true })

  // Closing it is an answer, until something is missing that was there.
  act(() => sheets().closeShippingRatesModal())
  expect(await opened()).toEqual(nothing)
  dispatch(...choice)
  expect(await opened()).toEqual(nothing)
  change({ cardPaymentMethods: [card] })
  expect(await opened()).toEqual(nothing)
  change({})
  expect(await opened()).toEqual({ ...nothing, settingsModal: true })
})

test('nobody is asked in the middle of something, nor the host, nor where it waits to be opened', async () => {
  const { opened, setBusy } = enter({}, { isBusy: true })
  expect(await opened()).toEqual(nothing)
  setBusy(false)
  expect(await opened()).toEqual({ ...nothing, shippingAddressModal: true })
  expect(await enter({ id: 'h1' }).opened()).toEqual(nothing)
  expect(await enter({}, { isWanted: false }).opened()).toEqual(nothing)
})

test('no sheet comes up under a finger that is tapping', async () => {
  const { sheets, opened } = enter({})
  for (let tap = 0; tap < 5; tap++) {
    noteTap({ nativeEvent: { pageX: 0, pageY: 0 } } as GestureResponderEvent)
    await act(() => vi.advanceTimersByTimeAsync(700))
    expect(sheets().shippingAddressModal).toBe(false)
  }
  expect(await opened()).toEqual({ ...nothing, shippingAddressModal: true })
})

test('nobody is asked before the room is there: they may be blocked, or it could not be loaded', async () => {
  const { opened, dispatch } = enter({ protectedData: { address: home } })
  dispatch(liveUnread('show'))
  expect(await opened()).toEqual(nothing)
  dispatch(
    updateRecords({ listings: all => deepMergeEntities(all, 'show', { _id: 'show', authorId: 'h1' }) }),
    resetLiveData('show'),
    shippingRateRetrieved('show', {}),
    retrieveLiveData('show'),
  )
  expect(await opened()).toEqual(nothing)
  dispatch(liveDataLoaded('show', { data: readRoomData({}), soldListings: [], askedAt: 1 }))
  expect(await opened()).toEqual({ ...nothing, shippingRatesModal: true })
})
