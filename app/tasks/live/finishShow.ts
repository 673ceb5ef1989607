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
  if (liveTimeHistory.some(stretch => stretch.startAt > at)) return seen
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

/** Repeats it until it is saved, also when the app is open again, unless the host goes on air once more. */
export async function finishShow(
  task: Task,
  client: MarketplaceClient,
  { liveId, at, startAt }: { readonly liveId: string; readonly at: number; readonly startAt?: number },
) {
  const key = keyOf(task, liveId)
  task.spawn(() => storage.set(key, String(at)))
  const rest = backoffOf(task)
  while (task.state().liveScreen.sessions[liveId]?.isFinished) {
    const answer = await finish(task, client, liveId, at, startAt)
    if (answer.ok) break
    failureOf(task, answer)
    await Promise.race([rest(), task.take(updateLiveAt)])
  }
  await task.wait(storage.remove([key]))
}
