import { getLiveData, messages, saveLive } from '../../api/live/liveService.ts'
import { fetchPublicListing } from '../../api/listings/listing.ts'
import { now } from '../../device/clock'
import { retryLater } from '../../device/lifecycle/retryLater'
import { isFinalRefusal } from '../../domain/errors.ts'
import {
  liveDataFailed,
  liveDataLoaded,
  liveGone,
  liveUnread,
  refreshLive,
  resetLiveData,
  retrieveLiveData,
} from '../../store/live/room.ts'
import type { Task } from '../../store/runner.ts'
import { currentUserFailed, currentUserLoaded } from '../../store/users/currentUser.ts'
import { selectCurrentUserId, selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { settleLeftPlants } from './leftPlants.ts'
import { findUntoldPlants } from './untoldPlants.ts'

/** An open room without its data is asked for again after so many milliseconds. */
const pause = 5000

/** Their record may still be on its way. */
async function findMyId(task: Task) {
  if (!selectCurrentUserId(task.state()) && selectCurrentUserIsSignedIn(task.state()))
    await task.take(currentUserLoaded, currentUserFailed)
  return selectCurrentUserId(task.state()) || undefined
}

/** Beside the room data: the show's own listing, with its moderators and whether it is over. */
async function refresh(task: Task, { client }: Services, liveId: string) {
  task.spawn(() => task.run(messages(liveId)))
  const { ok, status } = await task.run(fetchPublicListing(client, liveId))
  if (!ok) task.put(isFinalRefusal(status) ? liveGone(liveId) : liveUnread(liveId))
}

export const roomWatcher: AppWatcher = ({ latest, every }, services) => {
  latest(
    [retrieveLiveData, resetLiveData],
    async (task, request) => {
      if (!retrieveLiveData.match(request)) return
      const { liveId, isHost } = request.payload
      const userId = await findMyId(task)
      const askedAt = now()
      const { ok, status, transformed } = await task.run(getLiveData(liveId, userId))
      if (!ok) {
        task.put(liveDataFailed(liveId))
        if (isFinalRefusal(status)) await refresh(task, services, liveId)
        await task.wait(new Promise<void>(resolve => void retryLater(pause, () => resolve())))
        return task.put(request)
      }
      task.put(liveDataLoaded(liveId, { ...transformed, askedAt }))
      if (isHost) task.spawn(() => task.run(saveLive(liveId)))
      await refresh(task, services, liveId)
      if (!isHost) return
      await findUntoldPlants(task, services, liveId, transformed.data)
      await settleLeftPlants(task, services, liveId)
    },
    (_, { liveId }) => liveDataFailed(liveId),
    ({ liveId }) => liveId,
  )

  every(refreshLive, (task, { liveId }) => refresh(task, services, liveId))
}
