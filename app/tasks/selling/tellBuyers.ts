import { sendListingEvent } from '../../api/events.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

interface Offer {
  /** Cents. */
  readonly price?: number
  readonly stock?: number | null
}

/** Buyers who wait for it hear of new stock and of a lower price. */
export function tellBuyers(task: Task, listingId: string, before: Offer, now: Offer) {
  const userId = selectCurrentUserId(task.state())
  if (before.stock === 0 && now.stock) {
    task.spawn(() => sendListingEvent(listingId, 'restockListingEventType', { userId }))
  }
  if (before.price && now.price && now.price < before.price) {
    const was = { userId, oldPriceAmount: before.price }
    task.spawn(() => sendListingEvent(listingId, 'updatePriceListingEventType', was))
  }
}
