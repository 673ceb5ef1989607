import { fetchMyUser, updateMyUser } from '../api/currentUser.ts'
import { sendLikeEvent } from '../api/events.ts'
import { getListingsByIds, mostIds } from '../api/listings.ts'
import { logAddToWishlist } from '../device/analytics.ts'
import { storableError } from '../domain/errors.ts'
import { selectCurrentUserDisplayName, selectCurrentUserId } from '../store/currentUserSelectors.ts'
import type { Ids } from '../store/paging.ts'
import type { RootState } from '../store/root.ts'
import type { Task } from '../store/runner.ts'
import {
  fetchMyWishlist,
  selectLikedListings,
  updateMyWishlist,
  wishlistFailed,
  wishlistLoaded,
  wishlistUpdated,
  wishlistUpdateFailed,
} from '../store/wishlist.ts'
import type { AppWatcher, Services } from './watcher.ts'
import { fulfil, withId } from './wishes.ts'

const unread = { status: 401, message: 'Impossible to fetch your wishlist at this moment.' }

/** What is saved, and what is about to be. */
function selectSaved(state: RootState) {
  const { wishes } = state.WishListScreen
  return [...new Set([...selectLikedListings(state), ...Object.keys(wishes).filter(id => wishes[id])])]
}

async function load(task: Task, { client }: Services) {
  if (!selectCurrentUserId(task.state())) await task.run(fetchMyUser(client))
  if (!selectCurrentUserId(task.state())) return task.put(wishlistFailed(unread))

  const saved = selectSaved(task.state())
  const starts = saved.flatMap((_, place) => (place % mostIds ? [] : [place]))
  const chunks = starts.map(start => saved.slice(start, start + mostIds))
  const answers = await Promise.all(chunks.map(ids => task.run(getListingsByIds(client, ids))))
  if (!answers.every(({ ok }) => ok)) return task.put(wishlistFailed(unread))

  // Some may have lost their heart meanwhile.
  const stillSaved = new Set(selectSaved(task.state()))
  const found = answers.flatMap(({ transformed }) => transformed?.listingsIds ?? [])
  task.put(wishlistLoaded(found.filter(id => stillSaved.has(id))))
}

/** The list on screen keeps its order; where there is none yet, it will be all that is saved. */
function shownAfter(state: RootState, id: string, isLiked: boolean): Ids {
  const shown = state.WishListScreen.listingsToView
  if (shown.length === 0) return selectLikedListings(state)
  return isLiked ? [...new Set([...shown, id])] : shown.filter(other => other !== id)
}

async function like(task: Task, { client }: Services, listingId: string) {
  const liked = () => selectLikedListings(task.state())
  const outcome = await fulfil(task, client, {
    wished: ({ WishListScreen }) => WishListScreen.wishes[listingId],
    stored: () => liked().includes(listingId),
    save: isWished => updateMyUser(client, { publicData: { likedListings: withId(liked(), listingId, isWished) } }),
  })
  if (!outcome) return

  const { isWished, isNews, error } = outcome
  if (error) {
    const refused = { status: 401, message: 'Impossible to update your wishlist.' }
    return task.put(wishlistUpdateFailed(refused, listingId, isWished))
  }
  if (isNews && isWished) tell(task, listingId)
  task.put(wishlistUpdated(shownAfter(task.state(), listingId, isWished), listingId, isWished))
}

function tell(task: Task, listingId: string) {
  const { name = '', price } = task.state().entities.listings[listingId] ?? {}
  if (price) logAddToWishlist(listingId, name, price)
  task.spawn(() => sendLikeEvent(listingId, selectCurrentUserDisplayName(task.state())))
}

export const wishlistWatcher: AppWatcher = ({ latest, inTurn }, services) => {
  latest(
    fetchMyWishlist,
    task => load(task, services),
    error => wishlistFailed(storableError(error)),
  )
  inTurn(
    updateMyWishlist,
    (task, { payload }) => like(task, services, payload.listingId),
    (error, { payload }) => wishlistUpdateFailed(storableError(error), payload.listingId, payload.isLiked),
  )
}
