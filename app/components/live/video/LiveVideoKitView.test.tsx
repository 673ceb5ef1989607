import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { Provider } from 'react-redux'
import { beforeEach, expect, test, vi } from 'vitest'
import type { MessagingEvents } from '../../../device/live/messaging'
import { liveVideoSettings, type VideoRole } from '../../../domain/live/liveVideoSettings.ts'
import {
  videoCallJoined,
  videoDevicesChanged,
  videoUserJoined,
  videoUserOffline,
} from '../../../store/live/videoCall.ts'
import { createAppStore } from '../../../store/store.ts'
import type { EngineHandle } from './engineHandle.ts'
import { LiveVideoKitView } from './LiveVideoKitView.tsx'

vi.mock('../../../device/live/videoEngine', () => ({
  VideoSurface: ({ uid }: { uid: number }) => <i>{`person ${uid}`}</i>,
}))

const said = vi.fn()
let hear: Partial<MessagingEvents> = {}
vi.mock('../../../device/live/messaging', () => ({
  createMessagingClient: () => ({
    loginV2: async () => {},
    joinChannel: async () => {},
    leaveChannel: async () => {},
    sendMessage: async ({ text }: { text: string }) => said(JSON.parse(text)),
    sendMessageToPeerV2: async (peer: string, { text }: { text: string }) => said(JSON.parse(text), peer),
    addListener: (name: string, listener: never) => Object.assign(hear, { [name]: listener }),
    removeAllListeners: () => (hear = {}),
  }),
}))

const { hostRole, viewerRole, fullScreenMode, gridLayout, pinnedLayout } = liveVideoSettings

function open(role: VideoRole, layout: number = gridLayout) {
  const store = createAppStore([], {}, () => {})
  const engine = createRef<EngineHandle>()
  const joined = vi.fn()
  const pictureChanged = vi.fn()
  const view = (role: VideoRole) => (
    <Provider store={store}>
      <LiveVideoKitView
        connectionData={{ channel: 'show' }}
        settings={{ role, layout, mode: fullScreenMode, profile: '720p_6' }}
        rtcCallbacks={{ JoinChannelSuccess: joined, PictureChanged: pictureChanged }}
        loader={<i>Loading</i>}
        agoraEngineRef={engine}
      />
    </Provider>
  )
  const { rerender, unmount } = render(view(role))
  const [viewId = ''] = Object.keys(store.getState().videoCalls.views)
  const tell = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(() => actions.forEach(action => store.dispatch(action)))
  const join = () => tell(videoCallJoined(viewId, 7), videoUserJoined(viewId, 12))
  return {
    engine,
    joined,
    pictureChanged,
    join,
    tell,
    viewId,
    unmount,
    turn: (role: VideoRole) => rerender(view(role)),
  }
}
const people = () => screen.queryAllByText(/^person/).map(({ textContent }) => textContent)

beforeEach(() => said.mockClear())

test('who watches sees the others, who is on stage also oneself', () => {
  const { engine, joined, join, turn, unmount } = open(viewerRole)
  expect(screen.getByText('Loading')).toBeTruthy()
  join()
  expect(screen.queryByText('Loading')).toBeNull()
  expect(joined).toHaveBeenCalledOnce()
  expect(people()).toEqual([])
  expect(engine.current?.local).toMatchObject({ audio: 0, video: 0 })

  turn(hostRole)
  expect(people()).toEqual(['person 0'])
  turn(viewerRole)
  unmount()
  expect(engine.current?.local).toBeUndefined()
  engine.current?.muteVideo(true)
})

test('a card is told when somebody can be seen, and when nobody can any more', () => {
  const { join, pictureChanged, tell, viewId } = open(viewerRole)
  join()
  expect(pictureChanged).not.toHaveBeenCalledWith(true)
  const turnCamera = (video: 0 | 1) => tell(videoDevicesChanged(viewId, 12, { video }))
  for (const [change, isThere] of [
    [() => turnCamera(1), true],
    [() => turnCamera(0), false],
    [() => turnCamera(1), true],
    [() => tell(videoUserOffline(viewId, 12)), false],
  ] as const) {
    change()
    expect(pictureChanged).toHaveBeenLastCalledWith(isThere)
  }
})

test('others may ask somebody on stage to be silent, but not make them', () => {
  const { engine, join, turn } = open(viewerRole)
  join()
  const ask = (request: unknown, text = JSON.stringify(request)) =>
    act(() => hear.MessageReceived?.({ text }, 'a stranger'))
  const request = { messageType: 'MuteRequest', device: 1, rtcId: 7, mute: true, isForceful: true }
  ask(request)
  expect(screen.queryByRole('alert')).toBeNull()

  turn(hostRole)
  for (const wrong of [{ ...request, rtcId: 8 }, { ...request, device: 'all' }, { ...request, mute: null }, null])
    ask(wrong)
  ask(undefined, '{')
  expect(screen.queryByRole('alert')).toBeNull()
  ask(request)
  expect(screen.getByRole('alert').textContent).toContain('Mute Mic?')
  expect(engine.current?.local).toMatchObject({ audio: 3 })
  fireEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  expect(engine.current?.local).toMatchObject({ audio: 2, video: 3 })
  expect(screen.queryByRole('alert')).toBeNull()
})

test('beside a large picture, the small ones can be enlarged, and their people asked to be silent', () => {
  const { join, tell, viewId } = open(hostRole, pinnedLayout)
  join()
  tell(videoUserJoined(viewId, 13), videoDevicesChanged(viewId, 13, { audio: 1, video: 1 }))
  act(() => hear.ChannelMessageReceived?.({ text: '{"messageType":"UserData","rtcId":13}' }, { userId: 'their id' }))
  const [, more] = screen.getAllByRole('button', { name: 'More about this person' })
  fireEvent.click(more!)
  fireEvent.click(screen.getByRole('button', { name: 'Mute Mic?' }))
  expect(said).toHaveBeenLastCalledWith({ messageType: 'MuteRequest', device: 1, rtcId: 13, mute: true }, 'their id')
  expect(people()).toEqual(['person 0', 'person 13'])
  fireEvent.click(screen.getByRole('button', { name: 'Enlarge' }))
  expect(people()).toEqual(['person 13', 'person 0'])
})
