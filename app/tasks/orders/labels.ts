import { createShippingTransaction, postLiveStreamShippingEmail } from '../../api/backendOperations.ts'
import { queryInitiateBooking } from '../../api/orders/orderRecord.ts'
import { readOrder } from '../../api/orders/orders.ts'
import { plainCall } from '../../api/query.ts'
import { renewSession } from '../../api/renewSession.ts'
import { showAlert } from '../../device/alert'
import { openUrl } from '../../device/links/openUrl'
import { storableError } from '../../domain/errors.ts'
import { getParcel } from '../../domain/orders/orderActions.ts'
import type { Entities } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import { fromHere } from '../../navigation/service.ts'
import { labelFailed, labelPrinted, printLabel, requestLiveLabel } from '../../store/orders/orders.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { doOnce } from '../doOnce.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { alertStepFailed } from './alertStepFailed.ts'

const about = ({ bookingId }: { readonly bookingId: string }) => bookingId

type Button = 'printLabel' | 'printLabelLive'

function fail(task: Task, bookingId: string, answer: { readonly status: number }, button: Button) {
  task.put(labelFailed(bookingId, failureOf(task, answer)))
  alertStepFailed(task, bookingId, t(`screen:booking:${button}`))
}

const labelIn = ({ bookings }: Pick<Entities, 'bookings'>, bookingId: string) => getParcel(bookings[bookingId]!).label

/** An earlier try whose answer got lost, or another device, may have made it. */
async function makeLabel(task: Task, { client, tokenStore }: Services, bookingId: string) {
  const look = () => task.run(readOrder(client, bookingId))
  const known = await look()
  if (!known.ok) return known
  const token = await task.wait(tokenStore.getToken())
  const make = () =>
    task.run(queryInitiateBooking(() => createShippingTransaction({ transactionId: bookingId }, token)))
  return doOnce(known.transformed, seen => labelIn(seen, bookingId) !== undefined, make, look)
}

export const labelsWatcher: AppWatcher = ({ once }, services) => {
  const { client, tokenStore } = services
  once(
    printLabel,
    async (task, { bookingId }) => {
      const open = fromHere(openUrl)
      const answer = await makeLabel(task, services, bookingId)
      const label = answer.ok ? labelIn(answer.transformed, bookingId) : undefined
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
      await task.run(renewSession(client))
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
