import { renderHook } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { saveLiveNote } from '../../../store/live/room.ts'
import { createAppStore } from '../../../store/store.ts'
import { roomOf } from './roomOf.ts'
import { useNote } from './useNote.ts'
import { SupabaseContext } from './useRoom.ts'

test('latecomers find the last note, however long the answer to an earlier one takes', async () => {
  const saved: string[] = []
  const store = createAppStore(
    [({ every }) => every(saveLiveNote, (_, { payload }) => void saved.push(payload.note))],
    {},
    () => {},
  )
  const answers: (() => void)[] = []
  const broadcastMessage = () => new Promise<boolean>(resolve => answers.unshift(() => resolve(true)))
  const { result } = renderHook(useNote, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <SupabaseContext value={{ liveId: 'show', room: roomOf('show'), broadcastMessage }}>{children}</SupabaseContext>
      </Provider>
    ),
  })
  const published = ['first', 'second'].map(note => result.current.publishNote(note))
  answers.forEach(answer => answer())
  await Promise.all(published)
  expect(saved).toEqual(['first', 'second'])
})
