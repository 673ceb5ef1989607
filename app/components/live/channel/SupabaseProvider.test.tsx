import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen, waitFor } from '@testing-library/react'
import { type ReactNode, useEffect, useState } from 'react'
import { Provider } from 'react-redux'
import { afterEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../../services/controlOf.ts'
import { testServer } from '../../../../services/testServer.ts'
import { now } from '../../../device/clock'
import { retryNow } from '../../../device/lifecycle/retryLater'
import { readRoomData } from '../../../domain/live/room.ts'
import { settings } from '../../../settings.ts'
import { liveDataLoaded, retrieveLiveData } from '../../../store/live/room.ts'
import { createAppStore } from '../../../store/store.ts'
import { SupabaseAdminProvider, SupabaseProvider } from './SupabaseProvider.tsx'
import { useAudience } from './usePresence.ts'
import { type BroadcastMessage, useBroadcast, useRoom } from './useRoom.ts'

const server = testServer()
const { Navigator, Screen } = createStackNavigator()
afterEach(() => void vi.useRealTimers())

/** A screen whose shows have the services' channels, and what was saved of them: mostly nothing. */
function openScreen(Shows: () => ReactNode, saved: object = {}) {
  Object.assign(settings, { realtimeBaseUrl: `${server.url}/services/realtime` })
  const store = createAppStore(
    [
      ({ every }) =>
        every(retrieveLiveData, (task, { liveId }) =>
          task.put(liveDataLoaded(liveId, { data: readRoomData(saved), soldListings: [], askedAt: now() })),
        ),
    ],
    {},
    () => {},
  )
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Navigator>
          <Screen name="Shows" component={Shows} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  return controlOf(server.url)
}

const Known = ({ by }: { by: string }) => {
  const note = useRoom(room => room.note)
  const { numberOfViewers } = useAudience()
  return <p aria-label={by}>{`${note}, ${numberOfViewers} here`}</p>
}
const reads = (by: string, text: string) => waitFor(() => expect(screen.getByLabelText(by).textContent).toBe(text))

test('the preparation screen hears the room without being in it, and a room of another name begins empty', async () => {
  const control = openScreen(() => {
    const [isInPracticeMode, setIsInPracticeMode] = useState(false)
    return (
      <>
        <button onClick={() => setIsInPracticeMode(true)}>Practise</button>
        <SupabaseAdminProvider liveId="a-show" myUserId="host">
          <Known by="host" />
        </SupabaseAdminProvider>
        <SupabaseProvider liveId="a-show" myUserId="ann" isInPracticeMode={isInPracticeMode}>
          <Known by="ann" />
        </SupabaseProvider>
      </>
    )
  })
  for (const by of ['host', 'ann']) await reads(by, 'undefined, 1 here')
  await act(() => control.broadcast('a-show', 'note', { message: 'Hello' }))
  for (const by of ['host', 'ann']) await reads(by, 'Hello, 1 here')

  act(() => screen.getByText('Practise').click())
  await reads('ann', 'undefined, 1 here')
  await reads('host', 'Hello, 0 here')
})

test('what has reached the others is said once, though its answers are lost', async () => {
  const say = new Map<string, BroadcastMessage>()
  const Chat = ({ by }: { by: string }) => {
    const broadcast = useBroadcast()
    useEffect(() => void say.set(by, broadcast))
    const lines = useRoom(({ chat }) => chat)
    return <p aria-label={by}>{lines.map(({ message }) => message).join()}</p>
  }
  const control = openScreen(() => {
    const [isBenHere, setIsBenHere] = useState(false)
    return (
      <>
        <button onClick={() => setIsBenHere(true)}>Ben comes</button>
        {['ann', ...(isBenHere ? ['ben'] : [])].map(name => (
          <SupabaseProvider key={name} liveId="a-chat" myUserId={name}>
            <Chat by={name} />
          </SupabaseProvider>
        ))}
      </>
    )
  })
  const send = (by: string, message: string) => say.get(by)!('chat', { type: 'user', userId: by, message })
  const tell = (by: string, message: string) => act(() => send(by, message))
  // Two quick taps.
  expect(await act(() => Promise.all([send('ann', 'one'), send('ann', 'one')]))).toEqual([true, true])
  await act(() => control.fail({ method: 'WS', path: 'a-chat', match: 'two', drop: 'after' }))
  expect(await tell('ann', 'two')).toBe(true)

  // Who has not joined yet hears nothing back.
  await act(() => control.fail({ method: 'JOIN', path: 'a-chat', held: true }))
  act(() => screen.getByText('Ben comes').click())
  await act(() => control.fail({ path: '*/api/broadcast/*', drop: 'after' }))
  expect(await tell('ben', 'three')).toBe(false)
  expect(await tell('ben', 'three')).toBe(true)
  expect(await tell('ben', 'three')).toBe(true)
  await reads('ann', 'one,two,three,three')
  await act(() => control.release())
})

test('what was taken back while the channel was gone does not hold for good', async () => {
  const Muted = () => <p aria-label="muted">{useRoom(({ mutedUsers }) => mutedUsers).join()}</p>
  const control = openScreen(() => (
    <SupabaseProvider liveId="a-mute" myUserId="ann">
      <Known by="ann" />
      <Muted />
    </SupabaseProvider>
  ))
  await reads('ann', 'undefined, 1 here')
  await act(() => control.broadcast('a-mute', 'users', { action: 'mute', users: ['ann'] }))
  await reads('muted', 'ann')
  await act(() => control.channelError('a-mute'))
  await reads('ann', 'undefined, 0 here')
  await reads('ann', 'undefined, 1 here')
  // It may not be saved yet.
  await reads('muted', 'ann')
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 15_000 })
  act(() => retryNow())
  await reads('muted', '')
})

test('what was said just before somebody joined is there once it is saved', async () => {
  const saved = { note: 'Hello' }
  openScreen(
    () => (
      <SupabaseProvider liveId="a-note" myUserId="ann">
        <Known by="ann" />
      </SupabaseProvider>
    ),
    saved,
  )
  await reads('ann', 'Hello, 1 here')
  saved.note = 'Welcome'
  await reads('ann', 'Welcome, 1 here')
})
