import { fetchOwnListing } from '../../api/listings/listing.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import { updateListing } from '../../api/selling/listingWrites.ts'
import { fetchMyUser, updateMyUser } from '../../api/users/currentUser.ts'
import { storage } from '../../device/storage/storage'
import { airTimeAfter } from '../../domain/live/airTime.ts'
import { updateLiveAt } from '../../store/live/session.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserId, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { backoffOf } from '../backoff.ts'
import { failureOf } from '../failureOf.ts'
import { storageKeys } from '../storageKeys.ts'

const keyOf = (task: Task, liveId = '') => `${storageKeys.finishedShow}${selectCurrentUserId(task.state())}_${liveId}`

/** To be kept before anything else is tried: phones end an app at any moment. */
export const noteEnd = (task: Task, liveId: string, at: number) =>
  task.spawn(() => storage.set(keyOf(task, liveId), String(at)))

/** The shows that were finished on this device without having been saved so, with the times. */
export async function unsavedEnds(task: Task) {
  const start = keyOf(task)
  const keys = (await task.wait(storage.keys())).filter(key => key.startsWith(start))
  return Promise.all(keys.map(async key => [key.slice(start.length), Number(await storage.get(key))] as const))
}

/** Ends the show and takes the host's profile off air; the answer tells what is still missing. */
async function finish(task: Task, client: MarketplaceClient, liveId: string, at: number, startAt?: number) {
  const seen = await task.run(fetchOwnListing(client, liveId))
  // Nobody misses the end of a deleted one.
  if (!seen.ok) return { ...seen, ok: seen.status === 404 }
  const { publicData = {} } = seen.transformed.listing
  const { liveTimeHistory = [], isFinished } = publicData
  // Another device has gone on air since.
  if (liveTimeHistory.some(stretch => stretch.startAt > at)) return { ...seen, goesOn: true }
  if (!isFinished) {
    const sign = { at, startAt: startAt ?? liveTimeHistory.at(-1)?.startAt, hasLeft: true }
    const ended = { ...airTimeAfter(publicData, sign), isFinished: true }
    const written = await task.run(updateListing(client, liveId, { publicData: ended }))
    if (!written.ok) return written
  }
  const read = await task.run(fetchMyUser(client))
  if (!read.ok) return read
  const { liveAt, lastLiveId } = selectMyUser(task.state()).publicData ?? {}
  return liveAt === undefined || lastLiveId !== liveId
    ? read
    : task.run(updateMyUser(client, { publicData: { liveAt: null, liveAtWith: null } }))
}

/**
 * Repeats it until it is saved, also when the app is open again, unless the host goes on air once more. Tells whether the
 * show is over.
 */
export async function finishShow(
  task: Task,
  client: MarketplaceClient,
  { liveId, at, startAt }: { readonly liveId: string; readonly at: number; readonly startAt?: number },
) {
  const rest = backoffOf(task)
  const session = () => task.state().liveScreen.sessions[liveId]
  let isOver = false
  while (session()?.isFinished) {
    const answer = await finish(task, client, liveId, at, startAt)
    isOver = answer.ok && !('goesOn' in answer)
    if (answer.ok) break
    failureOf(task, answer)
    await Promise.race([rest(), task.take(updateLiveAt)])
  }
  // Its recording is still to be stopped.
  if (isOver) await task.waitForState(() => !session()?.isFinished || !session()?.recording)
  await task.wait(storage.remove([keyOf(task, liveId)]))
  return isOver
}
