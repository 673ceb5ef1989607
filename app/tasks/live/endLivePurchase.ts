import { fetchPublicListing } from '../../api/listings/listing.ts'
import type { Booking } from '../../domain/records/records.ts'
import { isOpen, navigate } from '../../navigation/service.ts'
import type { ActionOf } from '../../store/actions.ts'
import { selectHeldOrder } from '../../store/buying/checkoutSelectors.ts'
import { selectTitle } from '../../store/listings/listingSelectors.ts'
import { listingPaid, type payListing, payListingFailed } from '../../store/live/purchase.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import { selectCurrentUserUserName } from '../../store/users/currentUserSelectors.ts'
import { wayToPay } from '../buying/endPayment.ts'
import { alertNotPaid } from '../buying/failPurchase.ts'
import { finishPurchase, passOn } from '../buying/finishPurchase.ts'
import type { Services } from '../watcher.ts'

type Request = ActionOf<typeof payListing>

// Whoever is in the room reads there how it ended; whoever has left hears of it where they are.

/** A room that was opened anew meanwhile knows nothing of what is called here: its buyer would buy once more. */
export function finishLivePurchase(
  task: Task,
  services: Services,
  { liveId, payload }: Request,
  order: Booking,
  isStillThere: boolean,
) {
  const tell = isStillThere && isOpen('LiveSession', { liveId }) ? passOn : finishPurchase
  tell(task, services, order)
  task.put(listingPaid(liveId))
  // Nothing in the room tells how many are left in the host's shop.
  task.spawn(() => task.run(fetchPublicListing(services.client, payload.listingId)))
  const { listings, users } = task.state().entities
  const { listingId, handleSuccessPayment } = payload
  const host = users[order.providerId ?? '']?.metadata?.username ?? ''
  const buyer = selectCurrentUserUserName(task.state())
  // Whatever goes wrong there casts no doubt on the purchase.
  task.spawn(() => handleSuccessPayment?.(listingId, listings[listingId]?.name ?? '', buyer, host))
}

type Quote = Parameters<typeof payListingFailed>[2]

export function failLivePurchase(
  task: Task,
  { liveId, payload }: Request,
  error: StoredError,
  quote?: Quote,
  isOther = quote !== undefined,
) {
  const isInRoom = isOpen('LiveSession', { liveId })
  const askAnew = isOther && isInRoom ? payload.handleNewPrice : undefined
  // By its type the room tells it from rates that did not come.
  task.put(payListingFailed(liveId, askAnew ? null : { ...error, type: 'payment' }, quote))
  if (askAnew) return task.spawn(askAnew)
  if (isInRoom) return
  const { listingId } = payload
  const order = selectHeldOrder(listingId)(task.state())
  const tryAgain = order ? wayToPay(task, order) : () => navigate('LiveSession', { liveId })
  alertNotPaid(selectTitle(listingId)(task.state()), error, tryAgain)
}
