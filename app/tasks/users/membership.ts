import { getMembershipCheckoutSession, getMembershipPortalSession } from '../../api/backendOperations.ts'
import { storableError } from '../../domain/errors.ts'
import { getIsMember } from '../../domain/users/membership.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import * as membership from '../../store/users/membership.ts'
import type { AppWatcher } from '../watcher.ts'

/** The payment provider tells our backend of a change a little later than the person. */
const untilToldMs = 5000

type Answer = Awaited<ReturnType<typeof getMembershipPortalSession>>

const addressIn = ({ status, data }: Answer) => (status >= 200 && status < 300 && data?.session?.url) || ''

export const membershipWatcher: AppWatcher = ({ latest, once }, { tokenStore }) => {
  once(
    membership.fetchMembershipCheckoutSession,
    async (task, { payload }) => {
      const ask = async () => {
        // A plan that was just bought is known when the running read has ended.
        await task.waitForState(state => !state.myUser.isLoading)
        if (getIsMember(selectMyUser(task.state()))) return task.put(membership.initMembershipCheckoutSession())
        return addressIn(await getMembershipCheckoutSession(payload, await tokenStore.getToken()))
      }
      // Whoever leaves the page gives the request up: else the next one would count as its repetition.
      const givenUp = task.take(membership.initMembershipCheckoutSession).then(() => undefined)
      const url = await task.wait(Promise.race([ask(), givenUp]))
      if (url === undefined) return
      task.put(url ? membership.checkoutSessionLoaded(url) : membership.checkoutSessionFailed({}))
    },
    error => membership.checkoutSessionFailed(storableError(error)),
  )

  // Whoever has bought a plan elsewhere is refused another one, and whoever has ended it there finds nothing to manage.
  latest([membership.checkoutSessionFailed, membership.portalSessionFailed], task => task.put(getCurrentUser()))

  latest(
    membership.fetchMembershipPortalSession,
    async (task, { payload }) => {
      const token = await task.wait(tokenStore.getToken())
      const url = addressIn(await task.wait(getMembershipPortalSession(payload, token)))
      task.put(url ? membership.portalSessionLoaded(url) : membership.portalSessionFailed({}))
    },
    error => membership.portalSessionFailed(storableError(error)),
  )

  latest(membership.hostedPageLeft, async task => {
    task.put(getCurrentUser())
    await task.wait(new Promise(resolve => setTimeout(resolve, untilToldMs)))
    task.put(getCurrentUser())
  })
}
