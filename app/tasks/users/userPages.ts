import type { ListedPage } from '../../api/listings/listings.ts'
import { fetchUserOffers } from '../../api/listings/listings.ts'
import { fetchReviewsRequest } from '../../api/orders/reviews.ts'
import { fetchUserRecord, findUserId } from '../../api/users/user.ts'
import { storableError } from '../../domain/errors.ts'
import { deepMergeEntities } from '../../domain/records/entities.ts'
import type { ActionOf } from '../../store/actions.ts'
import { updateRecords } from '../../store/entities.ts'
import { paged } from '../../store/paging.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import * as user from '../../store/users/user.ts'
import type { Services } from '../watcher.ts'

const perPage = 100
/** What the page of a plant shows of its seller's others. */
const perExcerpt = 5

/** Reads a person, the newest of what they offer, and what is said of them. */
export async function lookUpUser(
  task: Task,
  { client }: Services,
  payload: ActionOf<typeof user.fetchUser>['payload'],
) {
  const { id, username = '', fetchedFromListingScreen: isExcerpt } = payload
  const fail = (error: StoredError) => task.put(user.userFailed(error, payload))
  const owner = id ? { ok: true, status: 200, transformed: id } : await task.run(findUserId(username))
  const userId = owner.transformed
  // The status tells a person who does not exist from one who cannot be read now.
  if (!userId) return fail(owner.ok ? { status: 404 } : storableError(owner))

  const page = { page: 1, per_page: isExcerpt ? perExcerpt : perPage }
  const [person, offers, reviews] = await task.wait(
    Promise.all([
      task.run(fetchUserRecord(client, userId)),
      task.run(fetchUserOffers(client, userId, page)),
      task.run(fetchReviewsRequest(client, { subject_id: userId })),
    ]),
  )
  if (person.status === 404)
    task.put(updateRecords({ users: now => (now[userId] ? deepMergeEntities(now, userId, { deleted: true }) : now) }))
  if (!person.ok) return fail(storableError(person))
  if (!offers.ok) return fail(storableError(offers))

  // Reviews that could not be read leave the rest as it is.
  const { reviewsIdsOfProvider, reviewsIdsOfCustomer } = reviews.transformed ?? {}
  const said = reviewsIdsOfProvider && { reviewsIdsOfProvider, reviewsIdsOfCustomer }
  const { totalItems: numberOfItems } = offers.transformed
  const listed = listFrom(offers.transformed, task.state().user.pages[userId], isExcerpt)
  task.put(user.userLoaded({ userId, username, numberOfItems, ...said, ...listed }))
}

/** What becomes of the list held so far when its beginning is read. */
function listFrom(
  { listingsIds, hasNextPage, endCursor: listingsEndCursor }: ListedPage,
  held: user.UserPage | undefined,
  isExcerpt: boolean,
): Partial<user.UserPage> {
  const pagesHeld = (held?.listingsEndCursor ?? 1) - 1
  // A few are no page to go on from, and never replace the list of somebody's own page.
  if (isExcerpt) return pagesHeld > 0 ? {} : { listingsToView: listingsIds, hasNextPage, listingsEndCursor: 1 }
  // Whoever has scrolled through further pages finds them again.
  if (held && pagesHeld > 1 && hasNextPage) return { listingsToView: paged(listingsIds, held.listingsToView) }
  return { listingsToView: listingsIds, hasNextPage, listingsEndCursor }
}

export async function loadUserListings(
  task: Task,
  { client }: Services,
  { userId, isNewSearch, forceReload, showUnsold = true }: ActionOf<typeof user.fetchUserListings>['payload'],
) {
  const held = task.state().user.pages[userId]
  if (isNewSearch && !forceReload && held?.listingsToView.length) return task.put(user.userListingsKept(userId))

  const page = isNewSearch ? 1 : (held?.listingsEndCursor ?? 1)
  const query = { page, per_page: perPage, ...(!showUnsold && { pub_inStock: true as const }) }
  const answer = await task.run(fetchUserOffers(client, userId, query))
  if (!answer.ok) return task.put(user.userListingsFailed(storableError(answer), userId))
  const { listingsIds: listingsToView, totalItems: numberOfItems, hasNextPage, endCursor } = answer.transformed
  const paging = { numberOfItems, hasNextPage, listingsEndCursor: endCursor }
  task.put(user.userListingsLoaded({ userId, isNewSearch: page === 1, listingsToView, ...paging }))
}
