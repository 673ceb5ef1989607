import { addGuest, blockUser, getLiveData, muteUser, saveListing, saveNote } from '../../api/live/liveService.ts'
import type { QueryResult } from '../../api/query.ts'
import { now } from '../../device/clock'
import { isRefusal } from '../../domain/errors.ts'
import type { LiveListingEvent } from '../../domain/live/events.ts'
import type { ActionOf } from '../../store/actions.ts'
import * as room from '../../store/live/room.ts'
import type { Task } from '../../store/runner.ts'
import { backoffOf } from '../backoff.ts'
import type { AppWatcher } from '../watcher.ts'

/** In milliseconds. */
const moment = 1000

/** What comes late may meet a newer record: the services keep some themselves. */
async function savePlant(task: Task, listing: LiveListingEvent, isAgain: boolean) {
  const { liveId = '', listingId, createdAt = now() } = listing
  if (isAgain || now() - createdAt > moment) {
    const seen = await task.run(getLiveData(liveId))
    if (!seen.ok) return seen
    const known = seen.transformed.data.listings.find(plant => plant.listingId === listingId)
    if ((known?.createdAt ?? 0) >= createdAt) return seen
  }
  return task.run(saveListing({ ...listing, createdAt }))
}

/** The service knows only a switch. */
async function mute(task: Task, { liveId, userId, isMuted }: ActionOf<typeof room.muteLiveUser>['payload']) {
  const seen = await task.run(getLiveData(liveId))
  if (!seen.ok || seen.transformed.data.mutedUsers.includes(userId) === isMuted) return seen
  return task.run(muteUser(userId, liveId))
}

type Request = ActionOf<(typeof requests)[number]>
const requests = [
  room.saveLiveListing,
  room.saveGuestData,
  room.blockLiveUser,
  room.muteLiveUser,
  room.saveLiveNote,
] as const

function save(task: Task, request: Request, isAgain: boolean): Promise<QueryResult<unknown>> {
  switch (request.type) {
    case room.saveLiveListing.type:
      return savePlant(task, request.payload.listing, isAgain)
    case room.saveGuestData.type:
      return task.run(addGuest(request.payload.liveId, request.payload.data))
    case room.blockLiveUser.type:
      return task.run(blockUser(request.payload.userId, request.payload.liveId))
    case room.muteLiveUser.type:
      return mute(task, request.payload)
    case room.saveLiveNote.type:
      return task.run(saveNote(request.payload.liveId, request.payload.note))
  }
}

const showOf = ({ payload }: Request) => ('listing' in payload ? payload.listing.liveId : payload.liveId) ?? ''

/** What happened in a show is kept for latecomers: in the order in which it did, and until the service has it. */
export const latecomersWatcher: AppWatcher = ({ inTurn }) =>
  inTurn(
    requests,
    async (task, request) => {
      const rest = backoffOf(task)
      for (let isAgain = false; ; isAgain = true) {
        const { ok, status } = await save(task, request, isAgain)
        if (ok || isRefusal(status)) return
        await rest()
      }
    },
    undefined,
    showOf,
  )
