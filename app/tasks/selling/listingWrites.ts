import { addCmsSpecies } from '../../api/cms.ts'
import { sendListingEvent } from '../../api/events.ts'
import { logCreateDraftListing, logPublishListing } from '../../device/monitoring/analytics'
import { storableError } from '../../domain/errors.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { ActionOf } from '../../store/actions.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import * as writes from '../../store/selling/listingWrites.ts'
import { fetchMyListings } from '../../store/selling/myListings.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { selectCurrentUserId, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { changeListing } from './changeListing.ts'
import { giveUp, moveListing } from './moveListing.ts'
import { placeListing } from './placeListing.ts'
import { publishListing } from './publishListing.ts'
import { rememberListing } from './rememberListing.ts'
import { withPosition } from './withPosition.ts'

const {
  createListing,
  createDraftListing,
  updateListing,
  closeListing,
  openListing,
  closeDraftListing,
  giveUpListing,
} = writes

/** Lets others choose the species of a plant that is on sale. */
function teachSpecies(task: Task, listingId: string) {
  const { genus, species } = task.state().entities.listings[listingId]?.publicData ?? {}
  if (genus && species) task.spawn(() => addCmsSpecies(genus, species))
}

/** Tells everybody of a new listing, once, also where its seller meant to go on with it as a draft. */
function announce(task: Task, { formId, values }: ListingWrite, listingId?: string) {
  if (!listingId || task.state().listingProgress[formId]?.isPublished) return
  task.put(listingProgressed(formId, { isPublished: true }))
  logPublishListing(listingId)
  task.spawn(() => sendListingEvent(listingId, 'newListingEventType', { userId: selectCurrentUserId(task.state()) }))
  teachSpecies(task, listingId)
  task.put(getCurrentUser())
  task.put(fetchMyListings({ isNewSearch: true }))
  task.put(rememberListing(values, selectMyUser(task.state())))
}

async function place(
  task: Task,
  services: Services,
  request: ActionOf<typeof createListing | typeof createDraftListing>,
) {
  const { draftListingId, ...asked } = request.payload
  const write = await withPosition(task, asked)
  const isDraft = request.type === createDraftListing.type
  const placed = await (isDraft ? placeListing : publishListing)(task, services, write, { isDraft, draftListingId })
  if ('error' in placed) {
    task.put(writes.listingCreationFailed(placed.error, request))
    return announce(task, write, task.state().listingProgress[write.formId]?.listingId)
  }
  const { listingId } = placed
  task.put(writes.listingCreated(request, listingId))
  if (!isDraft) return announce(task, write, listingId)
  if (!draftListingId) logCreateDraftListing(listingId)
  task.put(fetchMyListings({ isNewSearch: true }))
  return task.put(rememberListing(write.values, selectMyUser(task.state())))
}

async function change(task: Task, services: Services, request: ActionOf<typeof updateListing>) {
  const { listingId, ...asked } = request.payload
  const write = await withPosition(task, asked)
  const saved = await changeListing(task, services, listingId, write)
  if ('error' in saved) return task.put(writes.listingUpdateFailed(saved.error, request))
  task.put(writes.listingUpdated(request, listingId))
  // The form was to publish it, and an attempt without an answer did.
  if (task.state().listingProgress[write.formId]?.made) announce(task, write, listingId)
  const { values, knownValues } = write
  if (values.publicData?.species !== knownValues?.publicData?.species) teachSpecies(task, listingId)
}

type Request = ActionOf<(typeof requests)[number]>
const requests = [
  createListing,
  createDraftListing,
  updateListing,
  closeListing,
  openListing,
  closeDraftListing,
  giveUpListing,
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
        case createDraftListing.type:
          return place(task, services, request)
        case updateListing.type:
          return change(task, services, request)
        case giveUpListing.type:
          return giveUp(task, services, request)
        default:
          return moveListing(task, services, request)
      }
    },
    failed,
    subjectOf,
  )
