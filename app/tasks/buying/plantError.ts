import { findBegunOrders } from '../../api/buying/purchase.ts'
import { fetchPublicListing } from '../../api/listings/listing.ts'
import { now } from '../../device/clock'
import { TRANSITION_CONFIRM_PAYMENT } from '../../domain/orders/orderProcess.ts'
import { heldUnits, isBought, isRefusedFor } from '../../domain/orders/purchase.ts'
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
  if (currentStock > 0) return { ...error, message: t('screen:checkout:OnlyLeft', { currentStock }) }
  const own = await findOwn(task, services, listingId)
  return own ? { ...error, ...boughtBefore(own) } : error
}

/** Another device was quicker, and bought something else than what is on screen. */
export async function boughtOtherwise(task: Task, services: Services, order: Booking) {
  const isLeft = (await readStock(task, services, order.listingId ?? '')) > 0
  const { type, message } = boughtBefore(order)
  return { type, message: isLeft ? `${message} ${t('screen:checkout:BuyMore')}` : message }
}

const boughtBefore = (order: Booking) => {
  const price = formatMoney(order.attributes.payinTotal)
  return { type: 'bought', message: t('screen:checkout:BoughtOtherwise', { count: unitsOf(order), price }) }
}

/** Whoever took the last one may be the buyer themselves, on another device. */
async function findOwn(task: Task, { client }: Services, listingId: string) {
  const answer = await task.run(findBegunOrders(client, TRANSITION_CONFIRM_PAYMENT))
  const orders = answer.ok ? Object.values(answer.transformed.bookings) : []
  const { toldPurchases } = task.state()
  const isNews = ({ _id, attributes }: Booking) =>
    !toldPurchases[_id] && now() - (attributes.lastTransitionedAt?.getTime() ?? 0) < hour
  return orders.find(order => order.listingId === listingId && isBought(order) && isNews(order))
}
const hour = 3_600_000

/** How many the buyer can have, with those that an unpaid purchase of theirs sets aside. */
async function readStock(task: Task, { client }: Services, listingId: string) {
  await task.run(fetchPublicListing(client, listingId))
  const stock = selectCurrentSoctk(listingId)(task.state()) ?? 0
  return stock + heldUnits(selectHeldOrder(listingId)(task.state()), now())
}
