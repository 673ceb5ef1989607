import { createShippingTransaction, postLiveStreamShippingEmail } from '../../api/backendOperations.ts'
import { queryInitiateBooking } from '../../api/orders/orderRecord.ts'
import { plainCall } from '../../api/query.ts'
import { showAlert } from '../../device/alert'
import { openUrl } from '../../device/links/openUrl'
import { storableError } from '../../domain/errors.ts'
import { getParcel } from '../../domain/orders/orderActions.ts'
import { t } from '../../i18n/t.ts'
import { fromHere } from '../../navigation/service.ts'
import { labelFailed, labelPrinted, printLabel, requestLiveLabel } from '../../store/orders/orders.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import type { AppWatcher } from '../watcher.ts'
import { alertStepFailed } from './alertStepFailed.ts'

const about = ({ bookingId }: { readonly bookingId: string }) => bookingId

function fail(task: Task, bookingId: string, answer: unknown, button: 'printLabel' | 'printLabelLive') {
  task.put(labelFailed(bookingId, storableError(answer)))
  alertStepFailed(task, bookingId, t(`screen:booking:${button}`))
}

export const labelsWatcher: AppWatcher = ({ once }, { tokenStore }) => {
  once(
    printLabel,
    async (task, { bookingId }) => {
      const open = fromHere(openUrl)
      const token = await task.wait(tokenStore.getToken())
      const answer = await task.run(
        queryInitiateBooking(() => createShippingTransaction({ transactionId: bookingId }, token)),
      )
      const label = answer.ok ? getParcel(answer.transformed.bookings[bookingId]!).label : undefined
      if (!label) return fail(task, bookingId, answer, 'printLabel')
      task.put(labelPrinted(bookingId))
      open(label)
    },
    (error, { bookingId }) => labelFailed(bookingId, storableError(error)),
    about,
  )
  once(
    requestLiveLabel,
    async (task, { bookingId, liveId }) => {
      const providerId = selectCurrentUserId(task.state())
      const token = await task.wait(tokenStore.getToken())
      const answer = await task.run(plainCall(() => postLiveStreamShippingEmail({ liveId, providerId }, token)))
      if (!answer.ok) return fail(task, bookingId, answer, 'printLabelLive')
      task.put(labelPrinted(bookingId))
      showAlert({
        title: t('screen:booking:LabelsOnTheirWay'),
        buttons: [{ text: t('screen:form:Ok') }],
        cancelable: false,
      })
    },
    (error, { bookingId }) => labelFailed(bookingId, storableError(error)),
    about,
  )
}
