import { updateMyUser } from '../api/currentUser.ts'
import { sendLikeEvent } from '../api/events.ts'
import { logAddToWishlist } from '../device/analytics.ts'
import { storableError } from '../domain/errors.ts'
import { selectCurrentUserDisplayName } from '../store/currentUserSelectors.ts'
import type { Task } from '../store/runner.ts'
import { selectLikedListings, updateMyWishlist, wishlistUpdated, wishlistUpdateFailed } from '../store/wishlist.ts'
import type { AppWatcher, Services } from './watcher.ts'
import { fulfil, withId } from './wishes.ts'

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
    (task, { payload }) => like(task, services, payload.listingId),
    (error, { payload }) => wishlistUpdateFailed(storableError(error), payload.listingId, payload.isLiked),
  )
}
