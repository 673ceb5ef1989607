import { fetchOwnListing } from '../../api/listings/listing.ts'
import { moveListing as move, type Move } from '../../api/selling/listingWrites.ts'
import { type ListingMove, listingMoveOf } from '../../domain/selling/listingMove.ts'
import type { ActionOf } from '../../store/actions.ts'
import { listingGone } from '../../store/entities.ts'
import type { Task } from '../../store/runner.ts'
import {
  closeDraftListing,
  closeListing,
  type giveUpListing,
  listingMoved,
  listingMoveFailed,
  type MoveRequest,
} from '../../store/selling/listingWrites.ts'
import { doOnce } from '../doOnce.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import { findOurs, madeBy } from './findOurs.ts'
import type { Seen } from './writeListing.ts'

/** Each with the state that it leads to; a deleted draft is found no more. */
const moves = {
  Close: ['close', 'closed'],
  Delete: ['discardDraft', undefined],
  Open: ['open', 'published'],
} as const satisfies Record<ListingMove, readonly [Move, string | undefined]>

/** Closes, reopens or deletes a listing, unless another device has done so. */
export function moveOnce(
  task: Task,
  { client }: Services,
  { listingId, move: kind }: Pick<MoveRequest, 'listingId' | 'move'>,
) {
  const [step, goal] = moves[kind]
  return doOnce<Seen | undefined, Seen>(
    undefined,
    seen => seen !== undefined && seen.listing?.state === goal,
    () => task.run(move(client, listingId, step)),
    async () => {
      const seen = await task.run(fetchOwnListing(client, listingId))
      return seen.status === 404 ? { ok: true, status: 404, body: undefined, transformed: {} } : seen
    },
  )
}

/** The same, and says what became of it. */
export async function moveListing(task: Task, services: Services, request: MoveRequest): Promise<unknown> {
  const { listingId } = request
  const answer = await moveOnce(task, services, request)
  if (!answer.ok) {
    const found = task.state().entities.listings[listingId]
    // An attempt without an answer may have published the draft, or another device: then it goes off sale.
    return request.move === 'Delete' && found && listingMoveOf(found) === 'Close'
      ? moveListing(task, services, closeListing(listingId))
      : task.put(listingMoveFailed(failureOf(task, answer), request))
  }
  if (request.move === 'Delete') task.put(listingGone(listingId))
  task.put(listingMoved(listingId))
}

/** Deletes the draft that a form has made. A try without an answer may have published it: then it is closed. */
export async function giveUp(task: Task, services: Services, request: ActionOf<typeof giveUpListing>) {
  const formId = request.listingId
  if (!task.state().listingProgress[formId]?.attempts) return undefined
  const found = await findOurs(task, services.client, madeBy(formId))
  if (!found.ok) return task.put(listingMoveFailed(failureOf(task, found), request))
  const { listing } = found.transformed
  if (!listing || listing.state === 'closed') return undefined
  const move = listing.state === 'draft' ? closeDraftListing : closeListing
  return moveListing(task, services, move(listing._id))
}
