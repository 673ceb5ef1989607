import { sendLikeEvent } from '../../api/events.ts'
import { getListingsByIds, mostIds } from '../../api/listings/listings.ts'
import { fetchMyUser, updateMyUser } from '../../api/users/currentUser.ts'
import { logAddToWishlist } from '../../device/monitoring/analytics'
import { storableError } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import {
  fetchMyWishlist,
  selectLikedListings,
  selectSaved,
  updateMyWishlist,
  wishlistFailed,
  wishlistLoaded,
  wishlistUpdated,
  wishlistUpdateFailed,
} from '../../store/discovery/wishlist.ts'
import type { Ids, PageRequest } from '../../store/paging.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserDisplayName, selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { fulfilledBy, withWishes } from '../../store/wishes.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { fulfil } from '../wishes.ts'

/** About as many as a search finds at once. */
const pageSize = 48

/** What is still there of these, in their order: a hundred at a time, as more fit into no request. */
async function read(task: Task, { client }: Services, ids: Ids) {
  const starts = ids.flatMap((_, place) => (place % mostIds ? [] : [place]))
  const answers = await Promise.all(
    starts.map(start => task.run(getListingsByIds(client, ids.slice(start, start + mostIds)))),
  )
  const found = new Set(answers.flatMap(({ transformed }) => transformed?.listingsIds ?? []))
  return { lost: answers.find(({ ok }) => !ok), found: ids.filter(id => found.has(id)) }
}

/**
 * Reads the next page, or again all that somebody has leafed through. Plants come and go meanwhile, so that a page is
 * what was not asked for yet, and not what stands at some place.
 */
async function load(task: Task, services: Services, { isNewSearch }: PageRequest) {
  if (!selectCurrentUserId(task.state())) {
    const person = await task.run(fetchMyUser(services.client))
    if (!person.ok) return task.put(wishlistFailed(failureOf(task, person)))
  }

  const before = task.state().WishListScreen
  const asked = new Set(isNewSearch ? [] : before.asked)
  const shown = isNewSearch ? [] : [...before.listingsToView]
  let size = isNewSearch ? Math.max(pageSize, before.asked.length) : pageSize
  for (;;) {
    const page = selectSaved(task.state())
      .filter(id => !asked.has(id))
      .slice(0, size)
    const { lost, found } = await read(task, services, page)
    if (lost) return task.put(wishlistFailed(failureOf(task, lost)))
    for (const id of page) asked.add(id)
    shown.push(...found)
    // All plants of a page may have been taken down.
    if (found.length > 0 || page.length === 0) break
    size = mostIds
  }
  // Some may have lost their heart meanwhile.
  const stillSaved = new Set(selectSaved(task.state()))
  task.put(
    wishlistLoaded(
      shown.filter(id => stillSaved.has(id)),
      [...asked].filter(id => stillSaved.has(id)),
    ),
  )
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
  // What is new comes with the page in which it stands.
  task.put(
    wishlistUpdated(
      listingsToView.filter(id => settled[id] !== false),
      settled,
    ),
  )
}

function tell(task: Task, listingId: string) {
  const { name = '', price } = task.state().entities.listings[listingId] ?? {}
  if (price) logAddToWishlist(listingId, name, price)
  task.spawn(() => sendLikeEvent(listingId, selectCurrentUserDisplayName(task.state())))
}

export const wishlistWatcher: AppWatcher = ({ latest, inTurn }, services) => {
  latest(
    fetchMyWishlist,
    async (task, { payload }) => {
      await load(task, services, payload)
      if (!payload.isNewSearch) return
      // Nothing else reads the hearts of other devices while the app stays in front. What is known need not wait for them.
      const known = selectLikedListings(task.state())
      await task.run(fetchMyUser(services.client))
      if (selectLikedListings(task.state()) !== known) await load(task, services, payload)
    },
    error => wishlistFailed(storableError(error)),
  )
  inTurn(
    updateMyWishlist,
    task => saveHearts(task, services),
    (error, { payload }) => wishlistUpdateFailed(storableError(error), { [payload.listingId]: payload.isLiked }),
  )
}
