import { fetchVideoToken } from '../../api/live/videoToken.ts'
import { keepTrying } from '../../device/lifecycle/keepTrying'
import {
  connectionState,
  streamState,
  type VideoEngine,
  type VideoEngineEvents,
} from '../../device/live/videoEngineApi'
import { settled } from '../../domain/live/callState.ts'
import { liveVideoSettings } from '../../domain/live/liveVideoSettings.ts'
import * as call from '../../store/live/videoCall.ts'
import type { Task } from '../../store/runner.ts'
import { watchDevices } from './lostDevices.ts'

/** Notes for a view what the engine tells, and renews its token, until it is called back. */
export function hearEngine(engine: VideoEngine, { put, spawn, state }: Task, viewId: string, channel: string) {
  let isOver = false
  const renewToken = () =>
    spawn(() =>
      keepTrying(async () => {
        const token = await fetchVideoToken(channel)
        if (!isOver) await engine.renewToken(token)
      }),
    )

  const leave = () => put(call.videoCallLeft(viewId))
  const isOnStage = () => call.selectVideoCall(viewId)(state())?.role === liveVideoSettings.hostRole
  const { listeners: ofDevices, stopWatching } = watchDevices(() => isOnStage() && leave())

  const listeners: Partial<VideoEngineEvents> = {
    onJoinChannelSuccess: ({ localUid = 0 }) => put(call.videoCallJoined(viewId, localUid)),
    onLeaveChannel: leave,
    ...ofDevices,
    onConnectionStateChanged(_, state) {
      if (state === connectionState.failed) leave()
    },
    onUserJoined: (_, uid) => put(call.videoUserJoined(viewId, uid)),
    onUserOffline: (_, uid) => put(call.videoUserOffline(viewId, uid)),
    onRemoteAudioStateChanged(_, uid, state) {
      const isHeard = state === streamState.starting || state === streamState.decoding
      put(call.videoDevicesChanged(viewId, uid, { audio: settled(isHeard) }))
    },
    onRemoteVideoStateChanged(_, uid, state) {
      // A picture that stands still for a moment stays.
      if (state === streamState.stopped || state === streamState.decoding)
        put(call.videoDevicesChanged(viewId, uid, { video: settled(state === streamState.decoding) }))
    },
    onActiveSpeaker: (_, uid) => put(call.swapVideo(viewId, uid)),
    // The engine takes a function back from one event only.
    onTokenPrivilegeWillExpire: () => renewToken(),
    onRequestToken: () => renewToken(),
  }
  const all = Object.entries(listeners) as [keyof VideoEngineEvents, never][]
  for (const [name, listener] of all) engine.addListener(name, listener)
  return () => {
    isOver = true
    stopWatching()
    for (const [name, listener] of all) engine.removeListener(name, listener)
  }
}
