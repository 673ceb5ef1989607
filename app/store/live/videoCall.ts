import type { UnknownAction } from '@reduxjs/toolkit'
import * as state from '../../domain/live/callState.ts'
import { liveVideoSettings, type VideoRole } from '../../domain/live/liveVideoSettings.ts'
import type { VideoEncoderProfile } from '../../domain/live/videoEncoderProfiles.ts'
import { action } from '../actions.ts'
import { reducer } from '../reducer.ts'
import type { RootState } from '../root.ts'
import { resetLiveData } from './room.ts'

export interface VideoCallSetup {
  readonly channel: string
  /** In the room of this show, whatever somebody turned off stays off, however often its video is built anew. */
  readonly liveId?: string
  readonly role: VideoRole
  readonly profile: VideoEncoderProfile
  /** Whoever speaks loudest gets the large tile. */
  readonly activeSpeaker?: boolean
}

const { hostRole, viewerRole } = liveVideoSettings

// Every action says which view it is about: a card may show a call when a room opens over it.
const one = (viewId: string) => ({ viewId })
const user = (viewId: string, uid: state.Uid) => ({ viewId, uid })

/** It is in its call until it closes, except while another view lies over it. */
export const openVideoCall = action('VIDEO_CALL_OPENED', (viewId: string, setup: VideoCallSetup) => ({ viewId, setup }))
export const closeVideoCall = action('VIDEO_CALL_CLOSED', one)
/** There is one engine for all views. */
export const passVideoEngine = action('VIDEO_ENGINE_PASSED', (holder: string | undefined) => ({ holder }))

/** On stage or off it, in the same call. */
export const changeVideoRole = action('VIDEO_ROLE_CHANGED', (viewId: string, role: VideoRole) => ({ viewId, role }))
/** Its own microphone or camera. Before it goes on stage, too, where that is then off from the start. */
export const muteLocal = action(
  'VIDEO_LOCAL_MUTED',
  (viewId: string, device: keyof state.Devices, isMuted: boolean) => ({
    viewId,
    device,
    isMuted,
  }),
)
/** For good: nobody else is heard in this view any more. */
export const silenceVideoCall = action('VIDEO_CALL_SILENCED', one)
export const switchCamera = action('VIDEO_CAMERA_SWITCHED', one)
export const swapVideo = action('VIDEO_SWAPPED', user)

// What the engine tells.
export const videoCallJoined = action('VIDEO_CALL_JOINED', (viewId: string, localUid: number) => ({ viewId, localUid }))
export const videoCallLeft = action('VIDEO_CALL_LEFT', one)
export const videoUserJoined = action('VIDEO_USER_JOINED', user)
export const videoUserOffline = action('VIDEO_USER_OFFLINE', user)
export const videoDevicesChanged = action(
  'VIDEO_DEVICES_CHANGED',
  (viewId: string, uid: state.Uid, change: Partial<state.Devices>) => ({ viewId, uid, change }),
)

export interface VideoCall extends VideoCallSetup {
  readonly uidState: state.UidState
  /** This device's own, as others know it; only while it is in the call. */
  readonly localUid?: number
  readonly isSilent: boolean
  /** What is off while this device is on stage, also before it goes there. */
  readonly muted: state.Muted
}

function begin(setup: VideoCallSetup, muted: state.Muted = {}): VideoCall {
  const device = (isMuted = false) => state.settled(setup.role === hostRole && !isMuted)
  const uidState = state.alone({ audio: device(muted.audio), video: device(muted.video) })
  return { ...setup, uidState, isSilent: false, muted }
}

const call = reducer(begin({ channel: '', role: viewerRole, profile: '720p_6' }), ({ on }) => [
  on(changeVideoRole, ({ role: before, muted, uidState }, { role }) => {
    if (role === before) return {}
    return { role, uidState: role === hostRole ? state.enterStage(uidState, muted) : state.leaveStage(uidState) }
  }),
  on(muteLocal, ({ role, uidState, muted: before }, { device, isMuted }) => {
    const muted = { ...before, [device]: isMuted }
    return { muted, uidState: role === hostRole ? state.enterStage(uidState, muted) : uidState }
  }),
  on(silenceVideoCall, () => ({ isSilent: true })),
  on(swapVideo, ({ uidState }, { uid }) => ({ uidState: state.enlarge(uidState, uid) })),
  on(videoCallJoined, (_, { localUid }) => ({ localUid })),
  on(videoCallLeft, ({ uidState }) => ({ localUid: undefined, uidState: state.alone(state.localOf(uidState)) })),
  on(videoUserJoined, ({ uidState }, { uid }) => ({ uidState: state.addUser(uidState, uid) })),
  on(videoUserOffline, ({ uidState }, { uid }) => ({ uidState: state.removeUser(uidState, uid) })),
  on(videoDevicesChanged, ({ uidState }, { uid, change }) => ({ uidState: state.changeUser(uidState, uid, change) })),
])

type Views = Readonly<Record<string, VideoCall>>
interface VideoCalls {
  /** Those that are open, the newest last. */
  readonly views: Views
  /** The view that has the engine. */
  readonly holder?: string
  /** What people turned off, by the show whose room they are in. */
  readonly muted: Readonly<Record<string, state.Muted>>
}

const afterPassing = (views: Views): Views =>
  Object.fromEntries(Object.entries(views).map(([id, view]) => [id, call(view, videoCallLeft(id) as UnknownAction)]))

export function videoCalls(
  now: VideoCalls = { views: {}, muted: {} },
  action: UnknownAction & { viewId?: string },
): VideoCalls {
  if (openVideoCall.match(action)) {
    const { viewId, setup } = action
    return { ...now, views: { ...now.views, [viewId]: begin(setup, now.muted[setup.liveId ?? '']) } }
  }
  if (passVideoEngine.match(action)) return { ...now, holder: action.holder, views: afterPassing(now.views) }
  if (resetLiveData.match(action)) {
    const { [action.liveId]: _, ...muted } = now.muted
    return { ...now, muted }
  }
  // What is still on its way to a view that has closed finds none.
  const { [action.viewId ?? '']: view, ...others } = now.views
  if (!view) return now
  if (closeVideoCall.match(action)) return { ...now, views: others }
  const next = call(view, action)
  if (next === view) return now
  const muted = next.liveId ? { ...now.muted, [next.liveId]: next.muted } : now.muted
  return { ...now, muted, views: { ...now.views, [action.viewId!]: next } }
}

type State = Pick<RootState, 'videoCalls'>
export const selectVideoCall =
  (viewId: string) =>
  ({ videoCalls }: State): VideoCall | undefined =>
    videoCalls.views[viewId]
/** Whose turn it is: the view that opened last lies on top. */
export const selectTopVideoCall = ({ views }: VideoCalls) => Object.keys(views).at(-1)
