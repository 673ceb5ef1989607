import { enquireAction, sendEventByAction } from '../../api/events.ts'
import { findEnquiry, openEnquiry } from '../../api/messages/askListingInformation.ts'
import type { QueryResult } from '../../api/query.ts'
import { storableError } from '../../domain/errors.ts'
import type { ActionOf } from '../../store/actions.ts'
import {
  enquiryFailed,
  enquirySent,
  sendMessageForListingInformation,
} from '../../store/messages/askListingInformation.ts'
import { fetchMyMessages } from '../../store/messages/inbox.ts'
import type { Task } from '../../store/runner.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher, Services } from '../watcher.ts'
import { sendOnce } from './sendOnce.ts'

/** One question opens one order: whatever was begun before is carried on, also when nobody knows how far it got. */
async function ask(task: Task, { client }: Services, request: ActionOf<typeof sendMessageForListingInformation>) {
  const { listingId, message } = request.payload
  const fail = (answer: QueryResult<unknown>) => task.put(enquiryFailed(failureOf(task, answer), request))
  const look = () => task.run(findEnquiry(client, listingId))

  const found = await look()
  if (!found.ok) return fail(found)
  let bookingId = found.transformed.order?._id
  if (!bookingId) {
    const opened = await task.run(openEnquiry(client, listingId))
    if (!opened.ok) return fail(opened)
    ;({ bookingId } = opened.transformed)
  }
  const sent = await sendOnce(task, client, { orderId: bookingId, text: message }, found.transformed, look)
  if (!sent.ok) return fail(sent)
  task.spawn(() => sendEventByAction(bookingId, enquireAction))
  task.put(enquirySent(request))
  task.put(fetchMyMessages('customer', { isNewSearch: true }))
}

export const askListingInformationWatcher: AppWatcher = ({ once }, services) =>
  once(
    sendMessageForListingInformation,
    (task, request) => ask(task, services, request),
    (error, request) => enquiryFailed(storableError(error), request),
    ({ payload }) => payload.listingId,
  )
