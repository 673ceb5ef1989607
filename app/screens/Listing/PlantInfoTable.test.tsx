import { fireEvent, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import { navigate } from '../../navigation/service.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import { PlantInfoTable } from './PlantInfoTable.tsx'

vi.mock('../../navigation/service.ts', () => ({ navigate: vi.fn() }))

test('a fact finds more plants of which it holds, under its name where that says enough', () => {
  const store = createAppStore([], {}, error => expect(error).toBeUndefined())
  const fern = {
    _id: 'fern',
    id: { uuid: 'fern' },
    publicData: { genus: 'monstera', variegation: 'yes' },
    metadata: {},
  }
  store.dispatch(updateRecords({ listings: () => ({ fern }) }))
  render(
    <Provider store={store}>
      <PlantInfoTable listingId="fern" />
    </Provider>,
  )
  for (const name of ['Monstera', 'Yes']) fireEvent.click(screen.getByRole('link', { name }))
  const named = { pub_genus: 'monstera', displayValues: { searchIdToSaveInHistory: 'Monstera' } }
  expect(vi.mocked(navigate).mock.calls).toEqual([
    ['SearchListingsResults', { searchFilters: named }],
    ['SearchListingsResults', { searchFilters: { pub_variegation: 'yes' } }],
  ])
})
