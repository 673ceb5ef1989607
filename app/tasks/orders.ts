import { queryLiveSummary } from '../api/liveSummary.ts'
import { getListingsByIds } from '../api/listings.ts'
import { readOrder } from '../api/orders.ts'
import { sendMessageOpenedEvent } from '../api/events.ts'
import { showAlert } from '../device/alert'
import { deepMergeEntities } from '../domain/entities.ts'
import { isDenied, storableError } from '../domain/errors.ts'
import { getOrderedIds } from '../domain/orderState.ts'
import type { Booking } from '../domain/records.ts'
import { t } from '../i18n/t.ts'
import { isOpen, navigate } from '../navigation/service.ts'
import { getCurrentUser } from '../store/currentUser.ts'
import { updateRecords } from '../store/entities.ts'
import * as orders from '../store/orders.ts'
import type { Task } from '../store/runner.ts'
import { clearBookingsBadge, clearMessagesBadge } from '../store/user.ts'
import { moveOrder } from './moveOrder.ts'
import type { AppWatcher, Services } from './watcher.ts'

const about = ({ bookingId }: { readonly bookingId: string }) => bookingId

async function summaryOf(task: Task, { tokenStore }: Services, order: Booking) {
  if (!order.liveId) return undefined
  const token = await task.wait(tokenStore.getToken())
  return (await task.run(queryLiveSummary(order, token))).transformed
}

/** Whoever has left the page believes that it is done. */
const sayElsewhere = ({ _id: bookingId, listingTitle }: Partial<Booking> = {}) =>
  showAlert({
    title: t('screen:form:Error'),
    message: listingTitle,
    buttons: [
      { text: t('screen:form:Close'), style: 'cancel' },
      {
        text: t('screen:checkout:SeeOrder'),
        onPress: () => navigate('Booking', { screen: 'Booking', params: { bookingId } }),
      },
    ],
  })

export const ordersWatcher: AppWatcher = ({ latest, once, every }, services) => {
  const { client } = services

  latest(
    orders.fetchBooking,
    async (task, { bookingId }) => {
      const answer = await task.run(readOrder(client, bookingId))
      if (!answer.ok) {
        // Somebody else's order is refused like a session that was lost.
        if (isDenied(answer.status)) task.put(getCurrentUser())
        return task.put(orders.bookingFailed(bookingId, storableError(answer)))
      }
      const order = answer.transformed.bookings[bookingId]!
      const [summary] = await task.wait(
        Promise.all([summaryOf(task, services, order), task.run(getListingsByIds(client, getOrderedIds(order)))]),
      )
      task.put(orders.bookingLoaded(bookingId, summary))
    },
    (error, { bookingId }) => orders.bookingFailed(bookingId, storableError(error)),
    about,
  )

  once(
    [orders.shipOrder, orders.receiveOrder, orders.acceptAuctionOffer],
    async (task, { bookingId, goal }) => {
      const moved = await moveOrder(task, services, bookingId, goal)
      if (moved.kind !== 'failed') return task.put(orders.bookingMutated(bookingId))
      task.put(orders.bookingMutationFailed(bookingId, storableError(moved.answer)))
      if (!isOpen('Booking', { bookingId })) sayElsewhere(task.state().entities.bookings[bookingId])
    },
    (error, { bookingId }) => orders.bookingMutationFailed(bookingId, storableError(error)),
    about,
  )

  every([orders.updateBookingOpenedEvent, orders.updateMessageBookingEvent], (task, { type, bookingId, role }) => {
    const side = role === 'provider' ? 'Provider' : 'Customer'
    const isChat = type === orders.updateMessageBookingEvent.type
    const metadata = { [`${isChat ? 'messageNotRodeBy' : 'hasNotBeenOpenedBy'}${side}`]: false }
    task.put(updateRecords({ bookings: now => deepMergeEntities(now, bookingId, { attributes: { metadata } }) }))
    task.spawn(() => sendMessageOpenedEvent(`${isChat ? 'message' : 'booking'}OpenedBy${side}EventType`, bookingId))
    task.put(isChat ? clearMessagesBadge() : clearBookingsBadge())
  })
}
