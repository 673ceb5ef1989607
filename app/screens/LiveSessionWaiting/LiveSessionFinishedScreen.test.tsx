import { act, render } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import type { Listing } from '../../domain/records/records.ts'
import { navigate } from '../../navigation/service.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import { LiveSessionFinishedScreen } from './LiveSessionFinishedScreen.tsx'

vi.mock('@react-navigation/native', () => ({ useFocusEffect: () => {}, useIsFocused: () => true }))
vi.mock('../../navigation/service.ts', () => ({ navigate: vi.fn(), goBackNavigation: vi.fn() }))
vi.mock('./ShowOver.tsx', () => ({ ShowOver: () => null }))

test('whoever was thanked can join a show again with which its host goes on', () => {
  const store = createAppStore([], {}, () => {})
  render(
    <Provider store={store}>
      <LiveSessionFinishedScreen route={{ params: { liveId: 'show' } }} />
    </Provider>,
  )
  const hear = (publicData: Listing['publicData']) => {
    const show: Listing = { _id: 'show', id: { uuid: 'show' }, publicData, metadata: {} }
    act(() => void store.dispatch(updateRecords({ listings: () => ({ show }) })))
  }
  hear({ isFinished: false, liveAt: Date.now() - 30_000 })
  hear({ isFinished: true, liveAt: Date.now() + 5000 })
  expect(navigate).not.toHaveBeenCalled()
  hear({ isFinished: false, liveAt: Date.now() + 30_000 })
  expect(navigate).toHaveBeenCalledExactlyOnceWith('LiveSessionWaiting', { liveId: 'show' })
})
