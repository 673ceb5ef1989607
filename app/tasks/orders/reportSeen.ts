import { sendMessageOpenedEvent } from '../../api/events.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import { readOrder } from '../../api/orders/orders.ts'
import type { OrderMetadata } from '../../domain/records/orderData.ts'
import type { Task } from '../../store/runner.ts'
import { backoffOf } from '../backoff.ts'

const tries = 8

/** Where a report gets lost, what somebody has seen would be news again: on other devices, and after a restart. */
export async function reportSeen(
  task: Task,
  client: MarketplaceClient,
  bookingId: string,
  event: Parameters<typeof sendMessageOpenedEvent>[0],
  mark: keyof OrderMetadata,
) {
  const wait = backoffOf(task)
  for (let left = tries; left > 0; left--) {
    if (await task.wait(sendMessageOpenedEvent(event, bookingId))) return
    await wait()
    // What has come in since brings back the mark: a late report must not take it away unseen.
    await task.run(readOrder(client, bookingId))
    if (task.state().entities.bookings[bookingId]?.attributes.metadata?.[mark] !== false) return
  }
}
