import equal from 'fast-deep-equal'
import { fetchOwnListing } from '../../api/listings/listing.ts'
import { updateListing } from '../../api/selling/listingWrites.ts'
import { now } from '../../device/clock'
import { isRefusal, storableError } from '../../domain/errors.ts'
import { isOverLive } from '../../domain/live/isLive.ts'
import { withModerators } from '../../domain/live/moderators.ts'
import type { Listing } from '../../domain/records/records.ts'
import type { ListingValues } from '../../domain/selling/listingValues.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { ActionOf } from '../../store/actions.ts'
import { fetchMyLives } from '../../store/live/myLives.ts'
import * as session from '../../store/live/session.ts'
import type { Task } from '../../store/runner.ts'
import { selectLiveModerators } from '../../store/live/showSelectors.ts'
import { updateUser } from '../../store/users/user.ts'
import { backoffOf } from '../backoff.ts'
import { failureOf } from '../failureOf.ts'
import { changeListing } from '../selling/changeListing.ts'
import { placeListing } from '../selling/placeListing.ts'
import type { Written } from '../selling/writeListing.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const newShow = { type: 'live', isFinished: false, audience: 0, audienceMax: 0 } as const

/** Whoever names no time means the present, which is a later one at the next try. */
function isSameStart({ publicData }: Listing, time = 0) {
  const { liveDateTimestamp: saved = 0 } = publicData
  return saved === time || (Math.max(saved, time) <= now() && !isOverLive(publicData, now()))
}

const isSaved = (show: Listing | undefined, { title, description = '', publicData }: ListingValues) =>
  !show ||
  (show.title === title && (show.description ?? '') === description && isSameStart(show, publicData?.liveDateTimestamp))

/**
 * The app may have ended before it heard that a show was planned. Its form opens again with what was typed: sent
 * unchanged, that is the same show, else another one.
 */
async function place(task: Task, services: Services, write: ListingWrite): Promise<Written> {
  const placed = await placeListing(task, services, write, {})
  if ('error' in placed || !placed.isOfEarlierRun) return placed
  return isSaved(task.state().entities.listings[placed.listingId], write.values)
    ? placed
    : place(task, services, { ...write, formId: `${write.formId}+` })
}

async function publish(task: Task, services: Services, request: ActionOf<typeof session.publishLive>) {
  const { values, ...write } = request.payload
  const publicData = { ...values.publicData, ...newShow }
  const placed = await place(task, services, { ...write, values: { ...values, publicData } })
  if ('error' in placed) return task.put(session.livePublishFailed(placed.error, request))
  task.put(session.livePublished(request, placed.listingId))
  task.put(fetchMyLives())
}

async function update(task: Task, services: Services, request: ActionOf<typeof session.updateLiveSession>) {
  const { liveId, payload } = request
  const { values } = payload
  // Those of now have a request of their own: a form knows only whom it found.
  const { moderators: _moderators, ...publicData } = values.publicData ?? {}
  const write = { ...payload, values: { ...values, publicData } }
  const saved = await changeListing(task, services, liveId, write, { isLive: true })
  if ('error' in saved) return task.put(session.liveSessionUpdateFailed(saved.error, request))
  task.put(session.liveSessionUpdated(request, liveId))
  task.put(fetchMyLives())
}

/** Changes the moderators whom the show has by now. */
async function moderate(
  task: Task,
  { client }: Services,
  { liveId, payload }: ActionOf<typeof session.updateLiveModerators>,
) {
  const seen = await task.run(fetchOwnListing(client, liveId))
  if (!seen.ok) return seen
  const { moderators: present = {} } = seen.transformed.listing.publicData ?? {}
  const moderators = withModerators(present, payload)
  return equal(moderators, present) ? seen : task.run(updateListing(client, liveId, { publicData: { moderators } }))
}

async function changeModerators(
  task: Task,
  services: Services,
  request: ActionOf<typeof session.updateLiveModerators>,
) {
  const rest = backoffOf(task)
  for (;;) {
    const answer = await moderate(task, services, request)
    if (answer.ok) {
      task.put(session.liveSessionUpdated(request, request.liveId))
      // Whom a host names beforehand moderates their next shows, too.
      const moderators = selectLiveModerators(request.liveId)(task.state())
      return request.form && task.put(updateUser({ user: { privateData: { moderators } } }))
    }
    // In the room nobody waits for it, and two devices may have written at once.
    if (request.form || (isRefusal(answer.status) && answer.status !== 409))
      return task.put(session.liveSessionUpdateFailed(failureOf(task, answer), request))
    await rest()
  }
}

type Request = ActionOf<(typeof requests)[number]>
const requests = [session.publishLive, session.updateLiveSession, session.updateLiveModerators] as const

/** What a host says of their show. */
export const liveSessionWatcher: AppWatcher = ({ inTurn }, services) =>
  inTurn(
    requests,
    (task, request: Request) => {
      switch (request.type) {
        case session.publishLive.type:
          return publish(task, services, request)
        case session.updateLiveSession.type:
          return update(task, services, request)
        case session.updateLiveModerators.type:
          return changeModerators(task, services, request)
      }
    },
    (error, request) =>
      request.type === session.publishLive.type
        ? session.livePublishFailed(storableError(error), request)
        : session.liveSessionUpdateFailed(storableError(error), request),
    request => ('liveId' in request ? request.liveId : request.payload.formId),
  )
