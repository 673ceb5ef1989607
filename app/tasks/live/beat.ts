import { sendListingEvent } from '../../api/events.ts'
import { fetchOwnListing } from '../../api/listings/listing.ts'
import { saveLive } from '../../api/live/liveService.ts'
import { tellHeartBeat } from '../../api/live/session.ts'
import { updateListing } from '../../api/selling/listingWrites.ts'
import { updateMyUser } from '../../api/users/currentUser.ts'
import { airTimeAfter, onAir } from '../../domain/live/airTime.ts'
import { startLiveRecording } from '../../store/live/session.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import type { Services } from '../watcher.ts'

/** From the host's coming on air to their leaving. */
export interface Stay {
  readonly startAt: number
  /** The show has yet to hear of it: that brings back one that was finished, and nothing else does. */
  isNew: boolean
  /** Everybody has heard that the show has begun. */
  isTold?: boolean
}
interface Sign {
  readonly liveId: string
  readonly at: number
  readonly hasLeft: boolean
}

/** Says once that a show goes on, or that its host has left. */
export async function beat(task: Task, { client, tokenStore }: Services, { liveId, at, hasLeft }: Sign, stay: Stay) {
  const seen = await task.run(fetchOwnListing(client, liveId))
  if (!seen.ok) return seen
  const { publicData = {} } = seen.transformed.listing
  const isStart = stay.isNew && !hasLeft
  if (publicData.isFinished && !isStart) return seen

  const { App, liveScreen } = task.state()
  const session = liveScreen.sessions[liveId]
  const sign = { at, startAt: stay.startAt, deviceId: App.deviceId ?? undefined, hasLeft }
  const news = {
    ...airTimeAfter(publicData, { ...sign, audience: session?.currentLiveAudience }),
    ...(isStart && { isFinished: false }),
  }
  const written = await task.run(updateListing(client, liveId, { publicData: news }))
  if (!written.ok) return written
  await task.run(updateMyUser(client, { publicData: { ...onAir(sign), lastLiveId: liveId } }))

  task.spawn(async () => task.run(tellHeartBeat(liveId, await tokenStore.getToken())))
  if (isStart) task.spawn(() => task.run(saveLive(liveId, stay.startAt)))
  if (hasLeft) return written
  const isFirst = publicData.liveTimeHistory?.every(({ startAt }) => startAt === stay.startAt) ?? true
  if (isFirst && !stay.isTold)
    task.spawn(() => sendListingEvent(liveId, 'startLiveEventType', { userId: selectCurrentUserId(task.state()) }))
  Object.assign(stay, { isNew: false, isTold: true })
  if (!session?.recording) task.put(startLiveRecording(liveId))
  return written
}
