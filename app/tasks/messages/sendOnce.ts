import type { MarketplaceClient } from '../../api/marketplace.ts'
import { querySendMessage } from '../../api/messages/conversation.ts'
import type { OpenOrder } from '../../api/messages/openOrder.ts'
import type { QueryResult } from '../../api/query.ts'
import { now } from '../../device/clock'
import { maskContactDetails } from '../../domain/messages/contactMasking.ts'
import { isSentAs } from '../../domain/messages/isSentAs.ts'
import { settings } from '../../settings.ts'
import type { Task } from '../../store/runner.ts'
import { doOnce } from '../doOnce.ts'

const hour = 3_600_000

/**
 * Writes to the other side of an order. The same words a moment ago are the same message, whose answer got lost; later
 * on they are sent once more.
 */
export const sendOnce = (
  task: Task,
  client: MarketplaceClient,
  { orderId, text }: { readonly orderId: string; readonly text: string },
  known: OpenOrder,
  look: () => Promise<QueryResult<OpenOrder>>,
) => {
  const content = maskContactDetails(text, settings)
  return doOnce(
    known,
    ({ lastOwn }) => isSentAs(content, lastOwn) && now() - (lastOwn?.createdAt?.getTime() ?? 0) < hour,
    () => task.run(querySendMessage(client, orderId, content)),
    look,
  )
}
