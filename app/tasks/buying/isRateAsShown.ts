import { fetchMyUser } from '../../api/users/currentUser.ts'
import { isSameRate } from '../../domain/buying/shippingRates.ts'
import { selectSavedRate } from '../../store/buying/checkoutSelectors.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'

/**
 * The services take the rate of a bid or an offer from the profile, where another device may have saved another one since
 * its buyer saw the price. From here on the form shows what holds now.
 */
export async function isRateAsShown(task: Task, { client }: Services, listingId: string) {
  const shown = selectSavedRate(task.state(), listingId)
  // It also renews the session, which our own backend only gets to see.
  await task.run(fetchMyUser(client))
  return isSameRate(shown, selectSavedRate(task.state(), listingId))
}
