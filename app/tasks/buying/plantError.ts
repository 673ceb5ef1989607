import { fetchPublicListing } from '../../api/listings/listing.ts'
import { now } from '../../device/clock'
import { heldUnits, isRefusedFor } from '../../domain/orders/purchase.ts'
import { t } from '../../i18n/t.ts'
import { selectHeldOrder } from '../../store/buying/checkoutSelectors.ts'
import { selectCurrentSoctk } from '../../store/listings/listingSelectors.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'
import { type Failed, purchaseError, type Reason } from './purchaseError.ts'

/** Why a plant cannot be bought as it was chosen; where fewer are left than that, how many. */
export async function plantError(
  task: Task,
  { client }: Services,
  listingId: string,
  answer: Failed,
  otherwise?: Reason,
): Promise<StoredError> {
  const error = purchaseError(task, answer, otherwise)
  if (!isRefusedFor('transaction-insufficient-stock')(error)) return error
  await task.run(fetchPublicListing(client, listingId))
  const stock = selectCurrentSoctk(listingId)(task.state()) ?? 0
  const currentStock = stock + heldUnits(selectHeldOrder(listingId)(task.state()), now())
  return currentStock > 0 ? { ...error, message: t('screen:checkout:OnlyLeft', { currentStock }) } : error
}
