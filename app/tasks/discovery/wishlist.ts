import { sendLikeEvent } from '../../api/events.ts'
import { getListingsByIds, mostIds } from '../../api/listings/listings.ts'
import { fetchMyUser, updateMyUser } from '../../api/users/currentUser.ts'
import { logAddToWishlist } from '../../device/monitoring/analytics'
import { storableError } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import {
  fetchMyWishlist,
  selectLikedListings,
  updateMyWishlist,
  wishlistFailed,
  wishlistLoaded,
  wishlistUpdated,
  wishlistUpdateFailed,
} from '../../store/discovery/wishlist.ts'
import type { Ids } from '../../store/paging.ts'
import type { RootState } from '../../store/root.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserDisplayName, selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { fulfilledBy, withWishes } from '../../store/wishes.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { fulfil } from '../wishes.ts'

/** What is saved, and what is about to be. */
function selectSaved(state: RootState) {
  const { wishes } = state.WishListScreen
  return [...new Set([...selectLikedListings(state), ...Object.keys(wishes).filter(id => wishes[id])])]
}

async function load(task: Task, { client }: Services) {
  if (!selectCurrentUserId(task.state())) {
    const person = await task.run(fetchMyUser(client))
    if (!person.ok) return task.put(wishlistFailed(failureOf(task, person)))
  }

  const saved = selectSaved(task.state())
  const starts = saved.flatMap((_, place) => (place % mostIds ? [] : [place]))
  const chunks = starts.map(start => saved.slice(start, start + mostIds))
  const answers = await Promise.all(chunks.map(ids => task.run(getListingsByIds(client, ids))))
  const lost = answers.find(({ ok }) => !ok)
  if (lost) return task.put(wishlistFailed(failureOf(task, lost)))

  // Some may have lost their heart meanwhile.
  const stillSaved = new Set(selectSaved(task.state()))
  const found = answers.flatMap(({ transformed }) => transformed?.listingsIds ?? [])
  task.put(wishlistLoaded(found.filter(id => stillSaved.has(id))))
}

/** One write takes in all hearts that are pending, so that few are lost when the app is closed. */
async function saveHearts(task: Task, { client }: Services) {
  let before: Ids | undefined
  const outcome = await fulfil<Ids>(task, client, {
    wished: state => {
      const { wishes } = state.WishListScreen
      return Object.keys(wishes).length > 0 ? withWishes(selectLikedListings(state), wishes) : undefined
    },
    stored: selectLikedListings,
    save: likedListings => {
      before = selectLikedListings(task.state())
      return updateMyUser(client, { publicData: { likedListings } })
    },
    failure: t('screen:wishlist:NotSaved'),
  })
  if (!outcome) return

  const { isWished: liked, error } = outcome
  const { wishes, listingsToView } = task.state().WishListScreen
  const settled = fulfilledBy(liked, wishes)
  if (error) return task.put(wishlistUpdateFailed(error, settled))
  for (const id of liked) if (before && !before.includes(id)) tell(task, id)
  // The list on screen keeps its order; where there is none yet, it will be all that is saved.
  task.put(wishlistUpdated(listingsToView.length > 0 ? withWishes(listingsToView, settled) : liked, settled))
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
    task => saveHearts(task, services),
    (error, { payload }) => wishlistUpdateFailed(storableError(error), { [payload.listingId]: payload.isLiked }),
  )
}
