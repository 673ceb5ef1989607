import type { Purchase } from '../../api/buying/purchase.ts'
import { queryShippingRates } from '../../api/buying/shippingRates.ts'
import { getDoesSellerShip } from '../../domain/selling/ownShipping.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserMembership } from '../../store/users/currentUserSelectors.ts'
import type { Services } from '../watcher.ts'

/** How a plant can be sent. Whether its seller sees to that depends on the address, too. */
export async function askShippingRates(
  task: Task,
  { tokenStore }: Services,
  { listingId, addressTo = {}, quantity }: Pick<Purchase, 'listingId' | 'addressTo' | 'quantity'>,
) {
  const customerMembership = selectCurrentUserMembership(task.state())
  const token = await task.wait(tokenStore.getToken())
  const answer = await task.run(queryShippingRates({ listingId, addressTo, quantity, customerMembership }, token))
  if (!answer.ok) return answer
  const { location } = task.state().entities.listings[listingId]?.publicData ?? {}
  const ownShipping = getDoesSellerShip({ ownShipping: answer.transformed.ownShipping, location }, addressTo.country)
  return { ok: true, rates: { ...answer.transformed, ownShipping, membership: customerMembership } } as const
}
