import { act, render } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test, vi } from 'vitest'
import type { Listing } from '../../domain/records/records.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import { LiveSessionFinishedScreen } from './LiveSessionFinishedScreen.tsx'

vi.mock('./ShowOver.tsx', () => ({ ShowOver: () => 'thanks' }))
vi.mock('./WaitingRoom.tsx', () => ({ WaitingRoom: () => 'join' }))

test('whoever was thanked can join a show again with which its host goes on', () => {
  const store = createAppStore([], {}, () => {})
  render(
    <Provider store={store}>
      <LiveSessionFinishedScreen route={{ params: { liveId: 'show' } }} />
    </Provider>,
  )
  const seen = [false, true, false].map(isFinished => {
    const show: Listing = { _id: 'show', id: { uuid: 'show' }, publicData: { isFinished }, metadata: {} }
    act(() => void store.dispatch(updateRecords({ listings: () => ({ show }) })))
    return document.body.textContent
  })
  expect(seen).toEqual(['thanks', 'thanks', 'join'])
})
