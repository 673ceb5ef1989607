import { fetchReviewsRequest } from '../api/reviews.ts'
import { fetchUserOffers, fetchUserRecord, findUserId } from '../api/user.ts'
import type { ActionOf } from '../store/actions.ts'
import type { StoredError } from '../store/reducer.ts'
import type { Task } from '../store/runner.ts'
import * as user from '../store/user.ts'
import type { Services } from './watcher.ts'

const unfound = { status: 404, message: "Can't find user" }
const unlisted = { status: 404, message: 'Impossible de récuperer les annonces.' }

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

  const userId = id ?? (await task.run(findUserId(username))).transformed
  if (!userId) return fail(unfound)

  const page = { page: 1, per_page: isExcerpt ? perExcerpt : perPage }
  const [person, offers, reviews] = await task.wait(
    Promise.all([
      task.run(fetchUserRecord(client, userId)),
      task.run(fetchUserOffers(client, userId, page)),
      task.run(fetchReviewsRequest(client, { subject_id: userId })),
    ]),
  )
  if (!person.ok) return fail(unfound)
  if (!offers.ok) return fail(unlisted)

  const { listingsIds: listingsToView, numberOfItems, hasNextPage, listingsEndCursor } = offers.transformed
  // Reviews that could not be read leave the rest as it is.
  const { reviewsIdsOfProvider, reviewsIdsOfCustomer } = reviews.transformed ?? {}
  const said = reviewsIdsOfProvider && { reviewsIdsOfProvider, reviewsIdsOfCustomer }
  const found = { userId, username, numberOfItems, ...said }
  if (!isExcerpt) return task.put(user.userLoaded({ ...found, listingsToView, hasNextPage, listingsEndCursor }))

  // A few are no page to go on from, and never replace the list of somebody's own page.
  const isListed = (task.state().user.pages[userId]?.listingsEndCursor ?? 1) > 1
  const excerpt = { listingsToView, hasNextPage: numberOfItems > listingsToView.length, listingsEndCursor: 1 }
  task.put(user.userLoaded({ ...found, ...(!isListed && excerpt) }))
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
  const { ok, transformed } = await task.run(fetchUserOffers(client, userId, query))
  if (!ok) return task.put(user.userListingsFailed(unlisted, userId))
  const { listingsIds: listingsToView, numberOfItems, hasNextPage, listingsEndCursor } = transformed
  const paging = { numberOfItems, hasNextPage, listingsEndCursor }
  task.put(user.userListingsLoaded({ userId, isNewSearch, listingsToView, ...paging }))
}
