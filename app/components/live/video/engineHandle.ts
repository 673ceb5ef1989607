import type { Store } from '@reduxjs/toolkit'
import { localOf, type UidEntry } from '../../../domain/live/callState.ts'
import * as call from '../../../store/live/videoCall.ts'
import type { RootState } from '../../../store/root.ts'

/** Moves the call of its own view alone, also when another one has the engine by now. */
export interface EngineHandle {
  /** The camera; before one goes on stage, too, where it then is off from the start. */
  muteVideo(isMuted: boolean): void
  /** The microphone, likewise. */
  muteLocalAudioStream(isMuted: boolean): void
  /** For good. */
  muteAllStreamers(isMuted: true): void
  switchCamera(): void
  /** Microphone and camera of this device, as long as the view is shown. */
  readonly local: UidEntry | undefined
}

export const createEngineHandle = ({ dispatch, getState }: Store<RootState>, viewId: string): EngineHandle => ({
  muteVideo: isMuted => void dispatch(call.muteLocal(viewId, 'video', isMuted)),
  muteLocalAudioStream: isMuted => void dispatch(call.muteLocal(viewId, 'audio', isMuted)),
  muteAllStreamers: () => void dispatch(call.silenceVideoCall(viewId)),
  switchCamera: () => void dispatch(call.switchCamera(viewId)),
  get local() {
    const shown = call.selectVideoCall(viewId)(getState())
    return shown && localOf(shown.uidState)
  },
})
