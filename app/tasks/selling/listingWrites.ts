import { addCmsSpecies } from '../../api/cms.ts'
import { sendListingEvent } from '../../api/events.ts'
import { logCreateDraftListing, logPublishListing } from '../../device/monitoring/analytics'
import { storableError } from '../../domain/errors.ts'
import type { ActionOf } from '../../store/actions.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import * as writes from '../../store/selling/listingWrites.ts'
import { fetchMyListings } from '../../store/selling/myListings.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { changeListing } from './changeListing.ts'
import { moveListing } from './moveListing.ts'
import { placeListing } from './placeListing.ts'
import { publishListing } from './publishListing.ts'
import { rememberListing } from './rememberListing.ts'

const { createListing, createDraftListing, updateListing, closeListing, openListing, closeDraftListing } = writes

/** Lets others choose the species of a plant that is on sale. */
function teachSpecies(task: Task, listingId: string) {
  const { genus, species } = task.state().entities.listings[listingId]?.publicData ?? {}
  if (genus && species) task.spawn(() => addCmsSpecies(genus, species))
}

async function publish(task: Task, services: Services, request: ActionOf<typeof createListing>) {
  const { draftListingId, ...write } = request.payload
  const placed = await publishListing(task, services, write, { draftListingId })
  if ('error' in placed) return task.put(writes.listingCreationFailed(placed.error, request))
  const { listingId } = placed
  task.put(writes.listingCreated(request, listingId))
  if (task.state().listingProgress[write.formId]?.isPublished) return
  task.put(listingProgressed(write.formId, { isPublished: true }))
  logPublishListing(listingId)
  task.spawn(() => sendListingEvent(listingId, 'newListingEventType', { userId: selectCurrentUserId(task.state()) }))
  teachSpecies(task, listingId)
  task.put(getCurrentUser())
  task.put(fetchMyListings({ isNewSearch: true }))
  task.put(rememberListing(write.values))
}

async function saveDraft(task: Task, services: Services, request: ActionOf<typeof createDraftListing>) {
  const placed = await placeListing(task, services, request.payload, { isDraft: true })
  if ('error' in placed) return task.put(writes.listingCreationFailed(placed.error, request))
  task.put(writes.listingCreated(request, placed.listingId))
  if (task.state().listingProgress[request.payload.formId]?.isGivenUp)
    return task.put(closeDraftListing(placed.listingId))
  logCreateDraftListing(placed.listingId)
  task.put(fetchMyListings({ isNewSearch: true }))
  task.put(rememberListing(request.payload.values))
}

async function change(task: Task, services: Services, request: ActionOf<typeof updateListing>) {
  const { listingId, ...write } = request.payload
  // A lost session takes drafts out of the store.
  const { state = 'draft' } = task.state().entities.listings[listingId] ?? {}
  const isDraft = state === 'draft'
  const saved = isDraft
    ? await placeListing(task, services, write, { isDraft, draftListingId: listingId })
    : await changeListing(task, services, listingId, write)
  if ('error' in saved) return task.put(writes.listingUpdateFailed(saved.error, request))
  task.put(writes.listingUpdated(request, saved.listingId))
  if (isDraft) task.put(rememberListing(write.values))
  else if (write.values.publicData?.species) teachSpecies(task, listingId)
}

type Request = ActionOf<(typeof requests)[number]>
const requests = [
  createListing,
  createDraftListing,
  updateListing,
  closeListing,
  openListing,
  closeDraftListing,
] as const

/** A form whose listing has no id yet stands for it. */
const subjectOf = (request: Request) => {
  if (!('payload' in request)) return request.listingId
  const { listingId, draftListingId, formId } = { listingId: undefined, draftListingId: undefined, ...request.payload }
  return listingId ?? draftListingId ?? formId
}

function failed(caught: unknown, request: Request) {
  const error = storableError(caught)
  if (!('payload' in request)) return writes.listingMoveFailed(error, request)
  const outcome = request.type === updateListing.type ? writes.listingUpdateFailed : writes.listingCreationFailed
  return outcome(error, request)
}

export const listingWritesWatcher: AppWatcher = ({ inTurn }, services) =>
  inTurn(
    requests,
    (task, request) => {
      switch (request.type) {
        case createListing.type:
          return publish(task, services, request)
        case createDraftListing.type:
          return saveDraft(task, services, request)
        case updateListing.type:
          return change(task, services, request)
        default:
          return moveListing(task, services, request)
      }
    },
    failed,
    subjectOf,
  )
