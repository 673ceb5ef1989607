import { sendListingEvent } from '../../api/events.ts'
import { fetchOwnListing } from '../../api/listings/listing.ts'
import { saveLive } from '../../api/live/liveService.ts'
import { tellHeartBeat } from '../../api/live/session.ts'
import { updateListing } from '../../api/selling/listingWrites.ts'
import { updateMyUser } from '../../api/users/currentUser.ts'
import { now } from '../../device/clock'
import { airTimeAfter, onAir } from '../../domain/live/airTime.ts'
import type { ActionOf } from '../../store/actions.ts'
import { startLiveRecording, stopLiveRecording, updateLiveAt } from '../../store/live/session.ts'
import type { Task } from '../../store/runner.ts'
import { authSucceeded } from '../../store/session.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { backoffOf } from '../backoff.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { finishShow, unsavedEnds } from './finishShow.ts'

/** From the host's coming on air to their leaving. */
interface Stay {
  readonly startAt: number
  /** Everybody has heard that the show has begun. */
  isTold?: boolean
}
type Beat = ActionOf<typeof updateLiveAt>['payload']

/** Says once that the show goes on, or that its host has left. Nothing brings back a finished one but another start. */
async function beat(task: Task, { client, tokenStore }: Services, { liveId, isStart, hasLeft }: Beat, stay: Stay) {
  const seen = await task.run(fetchOwnListing(client, liveId))
  if (!seen.ok) return seen
  const { publicData = {} } = seen.transformed.listing
  if (publicData.isFinished && !isStart) return seen

  const { App, liveScreen } = task.state()
  const session = liveScreen.sessions[liveId]
  const at = isStart ? stay.startAt : now()
  const sign = { at, startAt: stay.startAt, deviceId: App.deviceId ?? undefined, hasLeft }
  const news = {
    ...airTimeAfter(publicData, { ...sign, audience: session?.currentLiveAudience }),
    ...(isStart && { isFinished: false }),
  }
  const written = await task.run(updateListing(client, liveId, { publicData: news }))
  if (!written.ok) return written
  await task.run(updateMyUser(client, { publicData: { ...onAir(sign), lastLiveId: liveId } }))

  task.spawn(async () => task.run(tellHeartBeat(liveId, await tokenStore.getToken())))
  if (isStart) task.spawn(() => task.run(saveLive(liveId, at)))
  if (hasLeft) return written
  const isFirst = publicData.liveTimeHistory?.every(({ startAt }) => startAt === stay.startAt) ?? true
  if (isFirst && !stay.isTold)
    task.spawn(() => sendListingEvent(liveId, 'startLiveEventType', { userId: selectCurrentUserId(task.state()) }))
  stay.isTold = true
  if (!session?.recording) task.put(startLiveRecording(liveId))
  return written
}

/** Two beats without a word, and a show counts as over: one that fails is tried again before the next is due. */
const tries = 4

export const heartbeatWatcher: AppWatcher = ({ inTurn, latest }, services) => {
  const stays = new Map<string, Stay>()

  inTurn(
    updateLiveAt,
    async (task, { liveId, payload }) => {
      const { isStart, isFinished, hasLeft, at = now() } = payload
      if (isFinished) {
        await finishShow(task, services.client, { liveId, at, startAt: stays.get(liveId)?.startAt })
        return stays.delete(liveId)
      }
      const known = isStart ? undefined : stays.get(liveId)
      const stay = known ?? { startAt: at }
      stays.set(liveId, stay)
      const rest = backoffOf(task)
      for (let left = tries; left > 0; left -= 1) {
        const answer = await beat(task, services, payload, stay)
        if (answer.ok) break
        failureOf(task, answer)
        if (left > 1) await rest()
      }
      return hasLeft && stays.delete(liveId)
    },
    undefined,
    ({ liveId }) => liveId,
  )

  latest(authSucceeded, async task => {
    await task.waitForState(selectCurrentUserId)
    for (const [liveId, at] of await unsavedEnds(task)) {
      task.put(updateLiveAt(liveId, false, true, false, at))
      task.put(stopLiveRecording(liveId))
    }
  })
}
