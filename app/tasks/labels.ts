import { createShippingTransaction, postLiveStreamShippingEmail } from '../api/backendOperations.ts'
import { queryInitiateBooking } from '../api/booking.ts'
import { storableError } from '../domain/errors.ts'
import { labelFailed, labelPrinted, printLabel, requestLiveLabel } from '../store/booking.ts'
import { selectCurrentUserId } from '../store/currentUserSelectors.ts'
import type { AppWatcher } from './watcher.ts'

export const labelsWatcher: AppWatcher = ({ every }, { tokenStore }) => {
  every(
    printLabel,
    async (task, { payload: { id: transactionId } }) => {
      const token = await task.wait(tokenStore.getToken())
      const answer = await task.run(queryInitiateBooking(() => createShippingTransaction({ transactionId }, token)))
      if (!answer.ok) return task.put(labelFailed(storableError(answer)))
      const { bookings } = answer.transformed
      task.put(labelPrinted(bookings[transactionId]?.attributes.metadata?.shippingTransaction?.label_url))
    },
    error => labelFailed(storableError(error)),
  )
  // The labels of all that was sold in a show come by mail.
  every(requestLiveLabel, (task, { payload: { liveId } }) => {
    const providerId = selectCurrentUserId(task.state())
    task.spawn(async () => postLiveStreamShippingEmail({ liveId, providerId }, await tokenStore.getToken()))
  })
}
