import { fetchPublicListing } from '../../api/listings/listing.ts'
import { now } from '../../device/clock'
import { heldUnits, isRefusedFor } from '../../domain/orders/purchase.ts'
import { formatMoney } from '../../domain/money.ts'
import { unitsOf } from '../../domain/records/lineItems.ts'
import type { Booking } from '../../domain/records/records.ts'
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
  services: Services,
  listingId: string,
  answer: Failed,
  otherwise?: Reason,
): Promise<StoredError> {
  const error = purchaseError(task, answer, otherwise)
  if (!isRefusedFor('transaction-insufficient-stock')(error)) return error
  const currentStock = await readStock(task, services, listingId)
  return currentStock > 0 ? { ...error, message: t('screen:checkout:OnlyLeft', { currentStock }) } : error
}

/** Another device was quicker, and bought something else than what is on screen. */
export async function boughtOtherwise(task: Task, services: Services, order: Booking): Promise<StoredError> {
  const { listingId = '', attributes } = order
  const price = formatMoney(attributes.payinTotal)
  const message = t('screen:checkout:BoughtOtherwise', { count: unitsOf(order), price })
  const isLeft = (await readStock(task, services, listingId)) > 0
  return { type: 'bought', message: isLeft ? `${message} ${t('screen:checkout:BuyMore')}` : message }
}

/** How many the buyer can have, with those that an unpaid purchase of theirs sets aside. */
async function readStock(task: Task, { client }: Services, listingId: string) {
  await task.run(fetchPublicListing(client, listingId))
  const stock = selectCurrentSoctk(listingId)(task.state()) ?? 0
  return stock + heldUnits(selectHeldOrder(listingId)(task.state()), now())
}
