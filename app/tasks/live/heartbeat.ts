import { now } from '../../device/clock'
import type { ActionOf } from '../../store/actions.ts'
import { refreshLive } from '../../store/live/room.ts'
import { stopLiveRecording, updateLiveAt } from '../../store/live/session.ts'
import type { Task } from '../../store/runner.ts'
import { authSucceeded } from '../../store/session.ts'
import { selectCurrentUserId, selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { backoffOf } from '../backoff.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { beat, type Stay } from './beat.ts'
import { finishShow, noteEnd, unsavedEnds } from './finishShow.ts'

type Request = ActionOf<typeof updateLiveAt>

/** Two beats without a word, and a show counts as over: one that fails is tried again before the next is due. */
const tries = 4
/** In milliseconds. In the background other work rests; a show goes on there. */
const longestPause = 10_000

export const heartbeatWatcher: AppWatcher = ({ every, inTurn, latest }, services) => {
  const stays = new Map<string, Stay>()
  const newest = new Map<string, Request>()
  const askedAt = new WeakMap<Request, number>()

  every(updateLiveAt, (task, request) => {
    const { liveId, payload } = request
    const { isFinished, at = now() } = payload
    newest.set(liveId, request)
    askedAt.set(request, at)
    // The app may end before this one has its turn.
    if (isFinished) noteEnd(task, liveId, at)
  })

  inTurn(
    updateLiveAt,
    async (task, request) => {
      const { liveId, payload } = request
      const { isStart, isFinished, hasLeft } = payload
      const at = askedAt.get(request) ?? now()
      const known = stays.get(liveId)
      if (isFinished) {
        const isOver = await finishShow(task, services.client, { liveId, at, startAt: known?.startAt })
        // The app that was to see to it has ended.
        if (isOver && payload.at !== undefined) task.put(stopLiveRecording(liveId))
      } else if (known || !hasLeft) {
        const stay = !known || isStart ? { startAt: at, isNew: isStart } : known
        stays.set(liveId, stay)
        // The next one says the same, and more.
        await keepBeating(task, services, { liveId, at, hasLeft }, stay, () => newest.get(liveId) === request)
      }
      return (isFinished || hasLeft) && stays.delete(liveId)
    },
    undefined,
    ({ liveId }) => liveId,
  )

  latest(authSucceeded, async task => {
    await task.waitForState(selectCurrentUserId)
    for (const [liveId, at] of await unsavedEnds(task)) task.put(updateLiveAt(liveId, false, true, false, at))
  })
}

async function keepBeating(
  task: Task,
  services: Services,
  sign: Parameters<typeof beat>[2],
  stay: Stay,
  isNewest: () => boolean,
) {
  const rest = backoffOf(task)
  let { at } = sign
  for (let left = tries; left > 0 && isNewest() && selectCurrentUserIsSignedIn(task.state()); left -= 1) {
    const answer = await beat(task, services, { ...sign, at }, stay)
    if (answer.ok) return
    failureOf(task, answer)
    // Somebody has deleted it, which the room is to hear.
    if (answer.status === 404) return task.put(refreshLive(sign.liveId))
    const pause = new Promise(resolve => {
      setTimeout(resolve, longestPause)
    })
    if (left > 1) await Promise.race([rest(), task.wait(pause), task.take(updateLiveAt)])
    if (!sign.hasLeft) at = now()
  }
}
