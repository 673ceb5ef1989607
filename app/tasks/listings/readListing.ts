import { findBegunOrders } from '../../api/buying/purchase.ts'
import { fetchOwnListing, fetchPublicListing } from '../../api/listings/listing.ts'
import type { TransitionName } from '../../domain/orders/orderGraph.ts'
import { listedSteps } from '../../domain/orders/orderLists.ts'
import { listingGone } from '../../store/entities.ts'
import { listingFailed, listingLoaded } from '../../store/listings/listing.ts'
import type { Task } from '../../store/runner.ts'
import type { Services } from '../watcher.ts'

/** After these somebody has a plant that is still to be paid, or may yet have it. */
const agreed = [
  'transition/request-payment-after-bid',
  'transition/request-payment-after-reserve-bid',
  'transition/accept-reserve-bid',
  'transition/customer-accept-offer',
  'transition/provider-accept-offer',
] as const satisfies readonly TransitionName[]

/** Brings a listing up to date, and says how that went. */
export async function readListing(task: Task, { client }: Services, id: string, isOwn = false) {
  const { ok, status } = await task.run((isOwn ? fetchOwnListing : fetchPublicListing)(client, id))
  const { listings, myUser } = task.state().entities
  if (ok) {
    // The last one may be this very person's: won, agreed on, or begun to buy on another device. An invoice is theirs
    // for good.
    const listing = listings[id]
    const others = listing?.publicData.isQuickSell ? listedSteps : agreed
    if (listing?.isSoldOut && myUser.id && myUser.id !== listing.authorId)
      await task.run(findBegunOrders(client, ...others))
    return task.put(listingLoaded(id))
  }
  if (status === 404 && id in listings) task.put(listingGone(id))
  task.put(listingFailed({ status, message: "Impossible de récuperer l'annonce." }, id))
}
