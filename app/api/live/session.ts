import { needed, record, text } from '../../domain/shape.ts'
import {
  postLiveHeartBeat,
  postRequestBetaEarlyAccess,
  postStartLiveRecording,
  postStopLiveRecording,
} from '../backendOperations.ts'
import { plainCall, type QueryConfig } from '../query.ts'
import type { Token } from '../tokenStore.ts'

/** By what the recording service knows a recording that runs. */
export interface LiveRecording {
  readonly resourceId: string
  readonly sid: string
}
const recordingShape = record<LiveRecording>({ resourceId: needed(text), sid: needed(text) })

/** Asked for again while it runs, the same one is answered. */
export const startRecording = (liveId: string, token: Token | null): QueryConfig<LiveRecording | undefined> => ({
  call: () => postStartLiveRecording({ channel: liveId }, token),
  transform: recordingShape,
  update: {},
})
/** An app that was started anew does not know the recording: the show's is meant. */
export const stopRecording = (liveId: string, recording: LiveRecording | undefined, token: Token | null) =>
  plainCall(() =>
    postStopLiveRecording(
      { channel: liveId, resourceId: recording?.resourceId ?? null, sid: recording?.sid ?? null },
      token,
    ),
  )

export const tellHeartBeat = (liveId: string, token: Token | null) =>
  plainCall(() => postLiveHeartBeat({ liveId }, token))
export const askForEarlyAccess = (token: Token | null) => plainCall(() => postRequestBetaEarlyAccess({}, token))
