import { fetchMyUser, updateMyUser } from '../api/currentUser.ts'
import { sendLikeEvent } from '../api/events.ts'
import { logAddToWishlist } from '../device/analytics.ts'
import { isDenied, storableError } from '../domain/errors.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import { selectCurrentUserDisplayName, selectCurrentUserIsSignedIn } from '../store/currentUserSelectors.ts'
import type { Task } from '../store/runner.ts'
import { selectLikedListings, updateMyWishlist, wishlistUpdated, wishlistUpdateFailed } from '../store/wishlist.ts'
import type { AppWatcher, Services } from './watcher.ts'

const refused = { status: 401, message: 'Impossible to update your wishlist.' }

/** Makes what a heart shows come true, in the list as it is now: other devices write it too. */
async function like(task: Task, { client }: Services, listingId: string) {
  const liked = () => selectLikedListings(task.state())
  const read = await task.run(fetchMyUser(client))
  // The newest wish counts; the one that brought this about may be out of date.
  const isWished = task.state().WishListScreen.wishes[listingId]
  if (isWished === undefined) return
  const isSaved = () => liked().includes(listingId) === isWished
  if (read.ok && isSaved()) return task.put(wishlistUpdated(liked(), listingId, isWished))

  const others = liked().filter(id => id !== listingId)
  const likedListings = isWished ? [...others, listingId] : others
  const answer = read.ok ? await task.run(updateMyUser(client, { publicData: { likedListings } })) : read
  // Without an answer it may have been saved all the same.
  if (read.ok && answer.status === 0) await task.run(fetchMyUser(client))
  if (isDenied(answer.status)) task.put(getCurrentUser())
  if (!read.ok || !isSaved()) return task.put(wishlistUpdateFailed(refused, listingId, isWished))

  if (isWished) tell(task, listingId)
  task.put(wishlistUpdated(liked(), listingId, isWished))
}

function tell(task: Task, listingId: string) {
  const { name = '', price } = task.state().entities.listings[listingId] ?? {}
  if (price) logAddToWishlist(listingId, name, price)
  task.spawn(() => sendLikeEvent(listingId, selectCurrentUserDisplayName(task.state())))
}

export const wishlistWatcher: AppWatcher = ({ inTurn }, services) => {
  inTurn(
    updateMyWishlist,
    (task, { payload: { listingId, isLiked } }) =>
      selectCurrentUserIsSignedIn(task.state())
        ? like(task, services, listingId)
        : task.put(wishlistUpdateFailed(refused, listingId, isLiked)),
    (error, { payload }) => wishlistUpdateFailed(storableError(error), payload.listingId, payload.isLiked),
  )
}
