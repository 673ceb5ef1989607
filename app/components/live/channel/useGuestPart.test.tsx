import { act, renderHook } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { updateRecords } from '../../../store/entities.ts'
import { createAppStore } from '../../../store/store.ts'
import { roomOf } from './roomOf.ts'
import { useGuestPart } from './useGuestPart.ts'
import { type BroadcastMessage, SupabaseContext } from './useRoom.ts'

test('of two devices of one guest the last to join is on video', async () => {
  const store = createAppStore([], {}, () => {})
  store.dispatch(updateRecords({ myUser: () => ({ id: 'ann' }) }))
  const rooms = [roomOf('show'), roomOf('show')]
  let createdAt = 0
  const broadcastMessage: BroadcastMessage = async (event, payload) => {
    createdAt += 1
    for (const room of rooms)
      room.hear({ event, payload: { ...payload, createdAt } } as Parameters<typeof room.hear>[0])
    return true
  }
  const [phone, tablet] = rooms.map(room =>
    renderHook(useGuestPart, {
      wrapper: ({ children }) => (
        <Provider store={store}>
          <SupabaseContext value={{ liveId: 'show', room, broadcastMessage }}>{children}</SupabaseContext>
        </Provider>
      ),
    }),
  )
  const onVideo = () => [phone, tablet].map(device => device!.result.current.isParticipatingLiveStream)
  await act(() => phone!.result.current.joinLiveStream())
  expect(onVideo()).toEqual([true, false])
  await act(() => tablet!.result.current.joinLiveStream())
  expect(onVideo()).toEqual([false, true])
})
