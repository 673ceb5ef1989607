import { expect, test } from 'vitest'
import { localOf, ToggleState } from '../../domain/live/callState.ts'
import { type Action, after } from '../testState.ts'
import { resetLiveData } from './room.ts'
import * as call from './videoCall.ts'

const open = (role: 1 | 2) => call.openVideoCall('v', { channel: 'show', role, profile: '720p_6' })
const join = (...uids: number[]) => uids.map(uid => call.videoUserJoined('v', uid))
const leave = (uid: number) => call.videoUserOffline('v', uid)
const turn = (role: 1 | 2) => call.changeVideoRole('v', role)

const callAfter = (...actions: Action[]) => call.selectVideoCall('v')(after(...actions))!
/** Who has the large tile, and who the small ones. */
const tilesAfter = (...actions: Action[]) => {
  const { max, min } = callAfter(...actions).uidState
  return [max, min].map(list => list.map(({ uid }) => uid).join(' ')).join(' | ')
}

test.each([
  ['alone', [], 'local | '],
  ['the first to come is more to see than oneself', join(1), '1 | local'],
  ['others come after them, once', join(1, 2, 3, 2), '1 | local 2 3'],
  ['the large tile goes to the last one', [...join(1, 2, 3), leave(1)], '3 | local 2'],
  ['or back to oneself', [...join(1), leave(1)], 'local | '],
  ['somebody small leaves', [...join(1, 2), leave(2)], '1 | local'],
  ['a stranger leaves', [...join(1), leave(9)], '1 | local'],
  ['somebody is enlarged', [...join(1, 2, 3), call.swapVideo('v', 2)], '2 | local 3 1'],
  [
    'oneself, and then somebody else',
    [...join(1, 2), call.swapVideo('v', 'local'), call.swapVideo('v', 2)],
    '2 | local 1',
  ],
  [
    'whoever speaks is large already, or unknown',
    [...join(1, 2), call.swapVideo('v', 1), call.swapVideo('v', 9)],
    '1 | local 2',
  ],
  ['from the stage', [turn(1), ...join(1, 2), call.swapVideo('v', 'local'), turn(2)], '1 | 2 local'],
  ['the call is lost', [...join(1, 2), call.videoCallLeft('v')], 'local | '],
  ['another view has the engine', [...join(1, 2), call.passVideoEngine('w')], 'local | '],
])('tiles: %s', (_, actions: Action[], tiles) => expect(tilesAfter(open(2), ...actions)).toBe(tiles))

test('who is on stage sends what they have not turned off, also the next time', () => {
  const { enabled, disabled, enabling, disabling } = ToggleState
  const mute = call.muteLocal('v', 'video', true)
  const devicesAfter = (...actions: Action[]) => {
    const [{ audio, video } = { audio: null, video: null }] = callAfter(...actions).uidState.max
    return [audio, video]
  }
  expect(devicesAfter(open(1))).toEqual([enabled, enabled])
  expect(devicesAfter(open(2))).toEqual([disabled, disabled])
  expect(devicesAfter(open(2), turn(1))).toEqual([enabling, enabling])
  expect(devicesAfter(open(2), mute, turn(1))).toEqual([enabling, disabled])
  expect(devicesAfter(open(1), mute)).toEqual([enabled, disabling])
  expect(devicesAfter(open(1), mute, turn(2), turn(1))).toEqual([enabling, disabling])
  // Another view had the engine meanwhile.
  expect(devicesAfter(open(1), mute, call.passVideoEngine('w'))).toEqual([enabled, disabled])
})

test('what somebody turned off in a room stays off when its video is built anew, until they have left', () => {
  const liveId = 'show'
  const setup = { liveId, role: 1, profile: '720p_6' } as const
  const practice = call.openVideoCall('v', { ...setup, channel: 'practice-show' })
  const onAir = call.openVideoCall('w', { ...setup, channel: liveId })
  const isMutedAfter = (...actions: Action[]) => {
    const { videoCalls } = after(practice, call.muteLocal('v', 'audio', true), call.closeVideoCall('v'), ...actions)
    return localOf(videoCalls.views.w!.uidState).audio === ToggleState.disabled
  }
  expect(isMutedAfter(onAir)).toBe(true)
  expect(isMutedAfter(resetLiveData('other'), onAir)).toBe(true)
  expect(isMutedAfter(resetLiveData(liveId), onAir)).toBe(false)
})

test('a view that has closed is not heard of again', () => {
  const state = after(open(1), call.closeVideoCall('v'), ...join(1), call.muteLocal('v', 'audio', true))
  expect(state.videoCalls.views).toEqual({})
})
