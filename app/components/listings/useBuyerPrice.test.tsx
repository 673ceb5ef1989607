import { render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { formatMoney } from '../../domain/money.ts'
import { feesLoaded, fetchFees } from '../../store/app.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import { useBuyerPrice } from './useBuyerPrice.ts'

const Price = () => <>{formatMoney(useBuyerPrice('monstera'))}</>

test('a price drawn without fees asks for them, once, and is corrected', async () => {
  let asked = 0
  const store = createAppStore(
    [
      ({ once }) =>
        once(fetchFees, async task => {
          asked++
          await task.wait(Promise.resolve())
          task.put(feesLoaded({ fixedFeeTier1: 4, fixedFeeTier2: 8, initialFee: 5 }))
        }),
    ],
    {},
    error => expect(error).toBeUndefined(),
  )
  const price = { amount: 5000, currency: 'USD' }
  const monstera = { _id: 'monstera', id: { uuid: 'monstera' }, price, publicData: {}, metadata: {} }
  store.dispatch(updateRecords({ listings: () => ({ monstera }) }))
  render(
    <Provider store={store}>
      <Price />
      {' and '}
      <Price />
    </Provider>,
  )
  expect(await screen.findByText('$54.00 and $54.00')).toBeTruthy()
  expect(asked).toBe(1)
})
