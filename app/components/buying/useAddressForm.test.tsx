/*
 * Runs the hook against a store of its own and submits the untouched start address.
 */
import { renderHook } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import { home } from '../../../services/shopper.ts'
import { createAppStore } from '../../store/store.ts'
import { useAddressForm } from './useAddressForm.ts'

test('a saved number may be from abroad, and says where an address is that no map knows', () => {
  const store = createAppStore([], {}, error => expect(error).toBeUndefined())
  const start = { ...home, phone: '+442079460958' }
  const { result } = renderHook(() => useAddressForm(start), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  })
  const send = vi.fn()
  // The first call only builds the handler, the second runs it. Nothing is awaited, so the form
  // has to check and send within the call.
  result.current.submit(send)()
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ phone: start.phone }))
  expect(result.current.typedCountry).toBe('GB')
})
