import { countListings, countReviews } from '../../api/users/counts.ts'
import { fetchMyFollowed, fetchMyNews, fetchMyUser, queryMyStripeAccount } from '../../api/users/currentUser.ts'
import { setCrashUser } from '../../device/monitoring/crash'
import { setUsageUser } from '../../device/monitoring/measure'
import { logOutOfPush } from '../../device/notifications/push'
import { facebookSignOut } from '../../device/signIn/facebookSignIn'
import { storage } from '../../device/storage/storage'
import { isDenied, storableError } from '../../domain/errors.ts'
import { createOrder } from '../../domain/inOrder.ts'
import { closeOtherTabs } from '../../navigation/service.ts'
import { resetBadge } from '../../store/app.ts'
import type { Task } from '../../store/runner.ts'
import { deleteToken } from '../../store/session.ts'
import * as currentUser from '../../store/users/currentUser.ts'
import { selectCurrentUserId, selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { addOneSignalAlias } from '../../store/users/user.ts'
import { cancelFeed } from '../feedNotifications.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const ask = createOrder()

const fetchFollowed = async (
  task: Task,
  { tokenStore }: Services,
  { filter, sort, resourceName } = currentUser.fetchFollowedUsers().payload,
) => {
  const isNews = ask(resourceName)
  const { ok, transformed } = await task.run(fetchMyFollowed(await task.wait(tokenStore.getToken()), filter, sort))
  if (ok && isNews()) task.put(currentUser.followedUsersLoaded(resourceName, transformed.usersIds))
}

// Of what was typed, the store knows whose it is.
const lasting = [
  storageKeys.listingViewCount,
  storageKeys.untoldPayment,
  storageKeys.untoldSale,
  storageKeys.finishedShow,
  storageKeys.typed,
  storageKeys.unsentMessages,
]
const begun = [storageKeys.invoiceLine, storageKeys.invoiceFee]
/** They count for one address only: whoever has another one chooses anew. */
const chosen = [storageKeys.liveShippingDetails, storageKeys.liveShippingRate]

const isAmong = (starts: readonly string[], key: string) => starts.some(start => key.startsWith(start))

/** Removes what this device keeps for the person. What was begun waits for whoever lost their session, also for others. */
async function forgetPerson(userId: string, isSessionLost: boolean) {
  const theirs = userId && !isSessionLost ? begun.map(start => start + userId) : []
  const waiting = [...lasting, ...begun, ...(isSessionLost ? chosen : [])]
  const keys = await storage.keys()
  await storage.remove(keys.filter(key => isAmong(theirs, key) || !isAmong(waiting, key)))
}

export const currentUserWatcher: AppWatcher = ({ latest, every }, services) => {
  const { client } = services

  // A load also refreshes it; a newer load does not cancel that.
  every(currentUser.getCurrentUser, async task => {
    if (selectCurrentUserIsSignedIn(task.state()))
      await task.run(queryMyStripeAccount(() => client.stripeAccount.fetch({})))
  })

  // A newer load takes the place of one that was to reset the badge: then it does so itself.
  let isBadgeDue = false
  latest(
    currentUser.getCurrentUser,
    async (task, { payload }) => {
      isBadgeDue ||= payload.canResetBadge
      if (!selectCurrentUserIsSignedIn(task.state())) return task.put(currentUser.currentUserFailed({ status: 401 }))
      const answer = await task.run(fetchMyUser(client))
      task.put(currentUser.userDataFetched())
      if (!answer.ok) {
        task.put(currentUser.currentUserFailed(storableError(answer)))
        if (isDenied(answer.status)) task.put(currentUser.logOut(true))
        return
      }
      const id = answer.transformed.myUser.id!
      setUsageUser(id)
      const { numberOfListingsPublished, numberOfReviews } = task.state().myUser
      const [listings, reviews] = await task.wait(
        Promise.all([task.run(countListings(client, id)), task.run(countReviews(client, id))]),
      )
      // A count that could not be read stays as it was.
      task.put(
        currentUser.currentUserLoaded({
          numberOfListingsPublished: listings.transformed ?? numberOfListingsPublished,
          numberOfReviews: reviews.transformed ?? numberOfReviews,
        }),
      )
      task.put(addOneSignalAlias(true))
      if (isBadgeDue) task.put(resetBadge())
      isBadgeDue = false
    },
    error => currentUser.currentUserFailed(storableError(error)),
  )

  latest(currentUser.refreshMyUser, async task => {
    const answer = await task.run(fetchMyNews(client))
    if (isDenied(answer.status)) task.put(currentUser.getCurrentUser())
  })

  // Two screens may each ask for a list of their own at the same time.
  every(currentUser.fetchFollowedUsers, (task, { payload }) => fetchFollowed(task, services, payload))
  every(currentUser.userFollowed, task => fetchFollowed(task, services))

  latest(currentUser.logOut, (task, { isSessionLost }) => {
    // Each step on its own: the next start must not find what a failed one left.
    const userId = selectCurrentUserId(task.state())
    const forget = () => forgetPerson(userId, isSessionLost)
    for (const end of [() => client.logout(), cancelFeed, forget, logOutOfPush, facebookSignOut]) task.spawn(end)
    setUsageUser(null)
    setCrashUser(null)
    closeOtherTabs()
    task.put(deleteToken(isSessionLost, userId))
  })
}
