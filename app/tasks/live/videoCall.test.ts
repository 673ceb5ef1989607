import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { captureState, connectionState } from '../../device/live/videoEngineApi'
import { everybody, localOf, ToggleState } from '../../domain/live/callState.ts'
import * as call from '../../store/live/videoCall.ts'
import { createAppStore } from '../../store/store.ts'
import { createTestEngine } from './testEngine.ts'
import { videoCallWatcher } from './videoCall.ts'

const played = vi.hoisted(() => ({ engine: {} as unknown }))
vi.mock('../../device/live/videoEngine', () => ({ createAgoraRtcEngine: async () => played.engine }))
vi.mock('../../device/monitoring/crash', () => ({ reportError: () => {} }))

const preview = { channel: 'show', role: 2, profile: '480p_10' } as const
const room = { ...preview, profile: '720p_6' } as const
const reconnecting = 4
const watching = [
  'muteAllRemoteAudioStreams false',
  'muteLocalAudioStream true',
  'muteLocalVideoStream true',
  'setClientRole 2',
]

function setUp() {
  const engine = createTestEngine()
  played.engine = engine.engine
  const { dispatch, getState } = createAppStore([videoCallWatcher], {} as never, () => {})
  const act = async (...actions: Parameters<typeof dispatch>[0][]) => {
    for (const action of actions) dispatch(action)
    await vi.advanceTimersByTimeAsync(0)
  }
  const local = () => localOf(call.selectVideoCall('room')(getState())!.uidState)
  return { ...engine, act, getState, local }
}

async function show(isHidden: boolean) {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
  document.dispatchEvent(new Event('visibilitychange'))
  await vi.advanceTimersByTimeAsync(0)
}

const tokens = vi.fn<() => Promise<Response>>()
beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal(
    'fetch',
    tokens.mockImplementation(async () => Response.json({ rtcToken: 'token' })),
  )
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('a room opened over a preview waits for the engine, is heard, and gives it back', async () => {
  const { act, told, hold, emit, getState } = setUp()
  await act(call.openVideoCall('card', preview), call.silenceVideoCall('card'))
  expect(told()).toEqual([...watching.with(0, 'muteAllRemoteAudioStreams true'), 'joinChannel token show 0'])
  emit('onUserJoined', {}, 12, 1)

  const leave = hold('leaveChannel')
  await act(call.openVideoCall('room', room))
  expect(told()).toEqual(['leaveChannel'])
  expect(everybody(call.selectVideoCall('card')(getState())!.uidState)).toHaveLength(1)
  leave()
  await act()
  expect(told()).toEqual([...watching, 'joinChannel token show 0'])
  await act(call.silenceVideoCall('card'), call.switchCamera('card'), call.muteLocal('card', 'video', true))
  expect(told()).toEqual([])

  await act(call.closeVideoCall('room'))
  expect(told()).toEqual([
    'leaveChannel',
    ...watching.with(0, 'muteAllRemoteAudioStreams true'),
    'joinChannel token show 0',
  ])
  await act(call.closeVideoCall('card'))
  expect(told()).toEqual(['leaveChannel'])
})

test('a call without a token is tried again while its view is shown', async () => {
  tokens.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(new Response('{}', { status: 500 }))
  const { act, told, getState } = setUp()
  await act(call.openVideoCall('room', room))
  expect(told()).not.toContain('joinChannel token show 0')
  await vi.advanceTimersByTimeAsync(3000)
  expect(told()).not.toContain('joinChannel token show 0')
  await vi.advanceTimersByTimeAsync(6000)
  expect(told()).toContain('joinChannel token show 0')
  expect(call.selectVideoCall('room')(getState())).toMatchObject({ localUid: 7 })
})

test('a call that the engine has given up comes back at once, however often', async () => {
  const { act, told, emit } = setUp()
  await act(call.openVideoCall('room', room))
  for (let loss = 0; loss < 5; loss += 1) {
    told()
    emit('onConnectionStateChanged', {}, reconnecting)
    await vi.advanceTimersByTimeAsync(3000)
    expect(told()).toEqual([])
    emit('onConnectionStateChanged', {}, connectionState.failed)
    await vi.advanceTimersByTimeAsync(3000)
    expect(told()).toEqual(['leaveChannel', ...watching, 'joinChannel token show 0'])
  }
})

test('whoever goes on stage while the call is joined is heard, and not seen with the camera off', async () => {
  const { act, told, hold, local } = setUp()
  const join = hold('joinChannel')
  await act(call.openVideoCall('room', room))
  told()
  await act(call.muteLocal('room', 'video', true), call.changeVideoRole('room', 1))
  expect(told()).toEqual([])
  join()
  await act()
  expect(told()).toEqual(['muteLocalAudioStream false', 'setClientRole 1'])
  expect(local()).toMatchObject({ audio: ToggleState.enabled, video: ToggleState.disabled })

  await act(call.muteLocal('room', 'video', false))
  await act(call.changeVideoRole('room', 2))
  expect(told()).toEqual([
    'muteLocalVideoStream false',
    'muteLocalAudioStream true',
    'muteLocalVideoStream true',
    'setClientRole 2',
  ])
  await act(call.changeVideoRole('room', 1))
  expect(local()).toMatchObject({ audio: ToggleState.enabled, video: ToggleState.enabled })
})

test('a view that closes while it is set up joins nothing, and the next one begins once the engine is free', async () => {
  const { act, told, hold } = setUp()
  const mute = hold('muteLocalVideoStream')
  const leave = hold('leaveChannel')
  await act(call.openVideoCall('card', preview))
  await act(call.closeVideoCall('card'), call.openVideoCall('room', { ...room, channel: 'other' }))
  mute()
  await act()
  expect(told()).toEqual([...watching.slice(0, 3), 'leaveChannel'])
  leave()
  await act()
  expect(told()).toEqual([...watching, 'joinChannel token other 0'])
})

test('of two quick presses the last one counts, and what the engine refuses shows as it is', async () => {
  const { act, told, hold, refused, local } = setUp()
  await act(call.openVideoCall('room', { ...room, role: 1 }))
  told()
  const mute = hold('muteLocalVideoStream')
  await act(call.muteLocal('room', 'video', true))
  expect(local().video).toBe(ToggleState.disabling)
  await act(call.muteLocal('room', 'video', false))
  // Nothing is left to be told of these two.
  await act(call.muteLocal('room', 'audio', true), call.muteLocal('room', 'audio', false))
  mute()
  await act()
  expect(told()).toEqual(['muteLocalVideoStream true', 'muteLocalVideoStream false'])
  expect(local()).toMatchObject({ audio: ToggleState.enabled, video: ToggleState.enabled })

  refused.add('muteLocalAudioStream')
  await act(call.muteLocal('room', 'audio', true))
  expect(local().audio).toBe(ToggleState.enabled)
})

test('nobody is heard whose microphone could not be turned off', async () => {
  const { act, told, refused, emit } = setUp()
  refused.add('muteLocalAudioStream')
  await act(call.openVideoCall('room', room))
  expect(told()).toEqual([...watching, 'joinChannel token show 0'])
  refused.clear()
  await act(call.muteLocal('room', 'audio', true), call.changeVideoRole('room', 1))
  expect(told()).toEqual(['muteLocalAudioStream true', 'muteLocalVideoStream false', 'setClientRole 1'])

  refused.add('muteLocalAudioStream')
  emit('onLeaveChannel')
  await vi.advanceTimersByTimeAsync(10_000)
  expect(told().join()).not.toContain('joinChannel')
  refused.clear()
  await vi.advanceTimersByTimeAsync(20_000)
  expect(told().slice(-5)).toEqual([
    'muteAllRemoteAudioStreams false',
    'muteLocalAudioStream true',
    'muteLocalVideoStream false',
    'setClientRole 1',
    'joinChannel token show 0',
  ])
})

test('a host who was away and got no camera back joins anew', async () => {
  const { act, told, emit } = setUp()
  await act(call.openVideoCall('room', { ...room, role: 1 }))
  const goAwayAndBack = async (...states: number[]) => {
    told()
    await show(true)
    emit('onLocalVideoStateChanged', 0, captureState.failed)
    await show(false)
    for (const state of states) emit('onLocalVideoStateChanged', 0, state)
    await vi.advanceTimersByTimeAsync(6000)
    return told()
  }
  expect(await goAwayAndBack(captureState.capturing)).toEqual([])
  expect(await goAwayAndBack()).toContain('joinChannel token show 0')
  await act(call.changeVideoRole('room', 2))
  expect(await goAwayAndBack()).toEqual([])
})

test('a token is renewed before it expires, else afterwards, and one that comes late is not given to the next call', async () => {
  const { act, told, emit } = setUp()
  await act(call.openVideoCall('room', room))
  told()
  tokens.mockRejectedValueOnce(new Error('offline'))
  emit('onTokenPrivilegeWillExpire')
  await vi.advanceTimersByTimeAsync(3000)
  expect(told()).toEqual(['renewToken token'])
  emit('onRequestToken')
  await act()
  expect(told()).toEqual(['renewToken token'])

  const late = Promise.withResolvers<Response>()
  tokens.mockReturnValueOnce(late.promise)
  emit('onTokenPrivilegeWillExpire')
  await act(call.closeVideoCall('room'), call.openVideoCall('other', room))
  late.resolve(Response.json({ rtcToken: 'late' }))
  await act()
  expect(told().join()).not.toContain('late')
})
