import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react'
import { Provider } from 'react-redux'
import { afterEach, expect, test, vi } from 'vitest'
import { updateRecords } from '../../../store/entities.ts'
import { createAppStore } from '../../../store/store.ts'
import { roomOf } from './roomOf.ts'
import { useGuestPart } from './useGuestPart.ts'
import { type BroadcastMessage, SupabaseContext } from './useRoom.ts'

afterEach(() => void vi.useRealTimers())

/** Two devices of one person in the room of a show. */
function openBoth() {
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
  const screens = rooms.map(createScreen)
  const devices = rooms.map((room, place) =>
    renderHook(useGuestPart, {
      wrapper: ({ children }) => (
        <Provider store={store}>
          <NavigationContext value={screens[place]!.navigation}>
            <SupabaseContext value={{ liveId: 'show', room, broadcastMessage }}>{children}</SupabaseContext>
          </NavigationContext>
        </Provider>
      ),
    }),
  )
  return {
    join: (place: number) => act(() => devices[place]!.result.current.joinLiveStream()),
    onVideo: () => devices.map(device => device.result.current.isParticipatingLiveStream),
    look: (place: number, isAtRoom: boolean) => act(() => screens[place]!.turn(isAtRoom)),
  }
}

function createScreen() {
  let isFocused = true
  const listeners = new Set<() => void>()
  const addListener = (_: string, listener: () => void) => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  }
  return {
    navigation: { isFocused: () => isFocused, addListener } as unknown as NavigationProp<ParamListBase>,
    turn(isAtRoom: boolean) {
      isFocused = isAtRoom
      listeners.forEach(tell => tell())
    },
  }
}

test('of two devices of one guest the last to join is on video', async () => {
  const { join, onVideo } = openBoth()
  await join(0)
  expect(onVideo()).toEqual([true, false])
  await join(1)
  expect(onVideo()).toEqual([false, true])
})

test('a guest who looked at another screen for longer than a moment is not on video again by themselves', async () => {
  const { join, onVideo, look } = openBoth()
  await join(0)
  vi.useFakeTimers()
  const goAway = (ms: number) => {
    look(0, false)
    act(() => void vi.advanceTimersByTime(ms))
    look(0, true)
  }
  goAway(1000)
  expect(onVideo()).toEqual([true, false])
  goAway(3000)
  expect(onVideo()).toEqual([false, false])
})
