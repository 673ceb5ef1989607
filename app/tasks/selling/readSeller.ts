import type { MarketplaceClient } from '../../api/marketplace.ts'
import { fetchMyUser, queryMyStripeAccount } from '../../api/users/currentUser.ts'
import type { MyUser } from '../../domain/records/records.ts'
import type { Task } from '../../store/runner.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import type { Failed } from '../buying/purchaseError.ts'

/** The person's record with what their payout account can do. Right after a start or a first account it may be behind. */
export async function readSeller(
  task: Task,
  client: MarketplaceClient,
): Promise<{ readonly me: MyUser; readonly failure?: Failed }> {
  const me = () => selectMyUser(task.state())
  if (!me().stripeConnected) {
    const read = await task.run(fetchMyUser(client))
    if (!read.ok) return { me: me(), failure: read }
  }
  if (me().stripeConnected && me().isKlarnaEnabled === undefined)
    await task.run(queryMyStripeAccount(() => client.stripeAccount.fetch({})))
  return { me: me() }
}
