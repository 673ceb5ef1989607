import type { LiveRecording } from '../../api/live/session.ts'
import type { ModeratorChange } from '../../domain/live/moderators.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import { action, type ActionOf } from '../actions.ts'
import { byId, reducer, type StoredError } from '../reducer.ts'
import type { FormRoute } from '../submissions.ts'

// A show from its planning to its end, on its host's side. A form hears what became of its request through `useSave`.

/** Plans a new show. */
export const publishLive = action('CREATE_LIVE_REQUESTED', (payload: ListingWrite, form?: FormRoute) => ({
  payload,
  form,
}))
export const updateLiveSession = action(
  'UPDATE_LIVE_SESSION_REQUESTED',
  (liveId: string, payload: ListingWrite, form?: FormRoute) => ({ liveId, payload, form }),
)
/** Only who is added or removed: others may change them at the same time. */
export const updateLiveModerators = action(
  'UPDATE_LIVE_MODERATORS_REQUESTED',
  (liveId: string, payload: ModeratorChange, form?: FormRoute) => ({ liveId, payload, form }),
)
type Request = ActionOf<typeof publishLive | typeof updateLiveSession | typeof updateLiveModerators>
export const livePublished = action('CREATE_LIVE_SUCCESS', (request: Request, listingId: string) => ({
  request,
  listingId,
}))
export const livePublishFailed = action('CREATE_LIVE_ERROR', (error: StoredError, request: Request) => ({
  error,
  request,
}))
export const liveSessionUpdated = action('UPDATE_LIVE_SESSION_SUCCESS', (request: Request, listingId: string) => ({
  request,
  listingId,
}))
export const liveSessionUpdateFailed = action('UPDATE_LIVE_SESSION_ERROR', (error: StoredError, request: Request) => ({
  error,
  request,
}))

/**
 * The heartbeat of a show: `isStart` when it goes on air, again too, and `hasLeft` when its host closes the room. `at` is
 * when it was finished, if the app has ended since.
 */
export const updateLiveAt = action(
  'UPDATE_LIVE_AT_REQUESTED',
  (liveId: string, isStart: boolean, isFinished = false, hasLeft = false, at?: number) => ({
    liveId,
    payload: { liveId, isStart, isFinished, hasLeft, at },
  }),
)
/** How many watch, as the host's device sees it. */
export const refreshCurrentLiveAudience = action(
  'REFRESH_CURRENT_LIVE_AUDIENCE',
  (liveId: string, currentLiveAudience = 0) => ({ liveId, currentLiveAudience }),
)

export const startLiveRecording = action('START_LIVE_RECORDING_REQUEST', (liveId: string) => ({ liveId }))
export const liveRecordingStarted = action(
  'START_LIVE_RECORDING_SUCCESS',
  (liveId: string, recording: LiveRecording) => ({ liveId, recording }),
)
export const stopLiveRecording = action('STOP_LIVE_RECORDING_REQUEST', (liveId: string) => ({ liveId }))
export const liveRecordingStopped = action('STOP_LIVE_RECORDING_SUCCESS', (liveId: string) => ({ liveId }))

export interface LiveSession {
  readonly currentLiveAudience: number
  readonly recording?: LiveRecording
  /** Its host has ended it on this device, whether that is saved yet or not. */
  readonly isFinished: boolean
}
const session = reducer<LiveSession>({ currentLiveAudience: 0, isFinished: false }, ({ on }) => [
  on(refreshCurrentLiveAudience, (_, { currentLiveAudience }) => ({ currentLiveAudience })),
  on(updateLiveAt, ({ isFinished }, { payload }) => ({
    isFinished: payload.isFinished || (isFinished && !payload.isStart),
  })),
  on(liveRecordingStarted, (_, { recording }) => ({ recording })),
  on(liveRecordingStopped, () => ({ recording: undefined })),
])

/** By the id of the show. */
export const sessions = byId('liveId', session)
