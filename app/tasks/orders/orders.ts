import { getListingsByIds } from '../../api/listings/listings.ts'
import { queryLiveSummary } from '../../api/live/liveSummary.ts'
import { readOrder, readOrderAgain } from '../../api/orders/orders.ts'
import { showAlert } from '../../device/alert'
import { storableError } from '../../domain/errors.ts'
import { stepTitles } from '../../domain/orders/orderActions.ts'
import { goals } from '../../domain/orders/orderGoals.ts'
import { txIsAuctionExpired, txIsCancelled } from '../../domain/orders/orderProcess.ts'
import { getListingIds } from '../../domain/orders/orderState.ts'
import { deepMergeEntities } from '../../domain/records/entities.ts'
import type { Booking } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import { updateRecords } from '../../store/entities.ts'
import * as orders from '../../store/orders/orders.ts'
import type { Task } from '../../store/runner.ts'
import { clearBookingsBadge, clearMessagesBadge } from '../../store/users/user.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { alertStepFailed } from './alertStepFailed.ts'
import { moveOrder } from './moveOrder.ts'
import { reportSeen } from './reportSeen.ts'

const about = ({ bookingId }: { readonly bookingId: string }) => bookingId

async function summaryOf(task: Task, { tokenStore }: Services, order: Booking) {
  if (!order.liveId) return undefined
  const token = await task.wait(tokenStore.getToken())
  return (await task.run(queryLiveSummary(order, token))).transformed
}

/** What somebody wanted of an order that has come to nothing meanwhile; all else its page tells. */
function tellIfOver(order: Booking | undefined, step: keyof typeof stepTitles) {
  const buttons = [{ text: t('screen:form:Ok') }]
  if (txIsCancelled(order))
    showAlert({
      title: t('screen:booking:HasBeenCanceled'),
      message: step === 'ship' ? t('screen:booking:DoNotShip') : order?.listingTitle,
      buttons,
    })
  else if (txIsAuctionExpired(order))
    showAlert({
      title: t('screen:booking:expiredReserveRequest', { listingTitle: order?.listingTitle ?? '' }),
      buttons,
    })
}

export const ordersWatcher: AppWatcher = ({ latest, once, every }, services) => {
  const { client } = services

  latest(
    orders.fetchBooking,
    async (task, { bookingId }) => {
      const { customerPresentationMessage: first } = task.state().entities.bookings[bookingId] ?? {}
      const answer = await task.run((first ? readOrderAgain : readOrder)(client, bookingId))
      // Somebody else's order is refused like a session that was lost.
      if (!answer.ok) return task.put(orders.bookingFailed(bookingId, failureOf(task, answer)))
      const order = answer.transformed.bookings[bookingId]!
      const [summary] = await task.wait(
        Promise.all([summaryOf(task, services, order), task.run(getListingsByIds(client, getListingIds(order)))]),
      )
      task.put(orders.bookingLoaded(bookingId, summary))
    },
    (error, { bookingId }) => orders.bookingFailed(bookingId, storableError(error)),
    about,
  )

  once(
    [orders.shipOrder, orders.receiveOrder, orders.acceptAuctionOffer],
    async (task, { bookingId, step }) => {
      const moved = await moveOrder(task, services, bookingId, goals[step])
      if (moved.kind !== 'failed') {
        task.put(orders.bookingMutated(bookingId))
        if (moved.kind === 'over') tellIfOver(task.state().entities.bookings[bookingId], step)
        return
      }
      task.put(orders.bookingMutationFailed(bookingId, failureOf(task, moved.answer)))
      alertStepFailed(task, bookingId, t(stepTitles[step]))
    },
    (error, { bookingId }) => orders.bookingMutationFailed(bookingId, storableError(error)),
    about,
  )

  every([orders.updateBookingOpenedEvent, orders.updateMessageBookingEvent], (task, { type, bookingId, role }) => {
    const side = role === 'provider' ? 'Provider' : 'Customer'
    const isChat = type === orders.updateMessageBookingEvent.type
    const mark = `${isChat ? 'messageNotRodeBy' : 'hasNotBeenOpenedBy'}${side}` as const
    const attributes = { metadata: { [mark]: false } }
    task.put(updateRecords({ bookings: now => deepMergeEntities(now, bookingId, { attributes }) }))
    task.put(isChat ? clearMessagesBadge() : clearBookingsBadge())
    return reportSeen(task, client, bookingId, `${isChat ? 'message' : 'booking'}OpenedBy${side}EventType`, mark)
  })
}
