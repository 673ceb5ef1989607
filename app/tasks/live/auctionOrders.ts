import { queryAuctionOrder } from '../../api/live/auctionOrder.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { storage } from '../../device/storage/storage'
import { type DeliveryAddress, isSameAddress } from '../../domain/address.ts'
import type { ShippingRate } from '../../domain/buying/shippingRates.ts'
import { isRefusal } from '../../domain/errors.ts'
import { isAgreed, isRateRefused } from '../../domain/orders/purchase.ts'
import type { ActionOf } from '../../store/actions.ts'
import { auctionInitiated, initAuction, retrieveLiveAuctionInfo } from '../../store/live/purchase.ts'
import { selectCurrentShippingRate, selectPaymentState } from '../../store/live/purchaseSelectors.ts'
import { retrieveLiveData } from '../../store/live/room.ts'
import { fetchUserShippingRates, retrieveShippingRate } from '../../store/live/shipping.ts'
import { selectHostId } from '../../store/live/showSelectors.ts'
import type { RootState } from '../../store/root.ts'
import type { Task } from '../../store/runner.ts'
import { authSucceeded } from '../../store/session.ts'
import { selectCurrentUserId, selectCurrentUserSavedAddress } from '../../store/users/currentUserSelectors.ts'
import { backoffOf } from '../backoff.ts'
import { failureOf } from '../failureOf.ts'
import { notesUnder } from '../notes.ts'
import { storageKeys } from '../storageKeys.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const bidsWithoutOrder = notesUnder(storageKeys.bidWithoutOrder)
const noteOf = ({ liveId, payload }: ActionOf<typeof initAuction>) => `${liveId} ${payload.listingId}`

/** How the plant is to be sent once it is won. */
interface Terms {
  readonly hostId: string
  readonly rate: ShippingRate
  readonly address: DeliveryAddress
}

/** Nothing before all is chosen. */
function termsIn(state: RootState, liveId: string): Terms | undefined {
  const hostId = selectHostId(liveId)(state)
  const rate = selectCurrentShippingRate(liveId)(state)
  const address = selectCurrentUserSavedAddress(state)
  return hostId && rate && address ? { hostId, rate, address } : undefined
}

const isSame = (one: Terms, other?: Terms) =>
  one.rate.object_id === other?.rate.object_id &&
  one.rate.amount === other.rate.amount &&
  isSameAddress(one.address, other.address)

/**
 * Behind one's bids for a plant stands an order, which goes on when they win: it is asked for until it is there, and again
 * whenever the plant is to be sent otherwise. While that goes on, further bids ask for nothing.
 */
async function keepOrder(task: Task, services: Services, request: ActionOf<typeof initAuction>) {
  const { liveId, payload } = request
  const { listingId } = payload
  const note = noteOf(request)
  bidsWithoutOrder.add(task, note)
  const rest = backoffOf(task)
  let asked: Terms | undefined
  let isMade = false
  const next = (state: RootState) => {
    const { auctionId, txByAuction } = selectPaymentState(liveId)(state)
    // It is won, or the next plant is on.
    if (isMade && (txByAuction[listingId] === undefined || auctionId !== listingId)) return 'over'
    const terms = termsIn(state, liveId)
    return terms && !isSame(terms, asked) && terms
  }
  for (;;) {
    const terms = await task.waitForState(next)
    if (terms === 'over') return
    // Another device may have changed the address. It also renews the session, which our own backend cannot.
    await task.run(fetchMyUser(services.client))
    if (!isSame(terms, termsIn(task.state(), liveId))) continue
    const token = await task.wait(services.tokenStore.getToken())
    const parties = { customerId: selectCurrentUserId(task.state()), providerId: terms.hostId }
    const bidder = { liveId, listingId, ...parties, shippingRate: terms.rate }
    const answer = await task.run(queryAuctionOrder(bidder, token))
    if (answer.ok) {
      bidsWithoutOrder.remove(task, note)
      const { bookings, bookingId } = answer.transformed
      if (isAgreed(bookings[bookingId]!)) return
      isMade = true
      asked = terms
      task.put(auctionInitiated(liveId, { [listingId]: bookingId }))
    } else if (isRateRefused(failureOf(task, answer))) {
      // Its buyer is asked to choose anew.
      asked = terms
      task.put(fetchUserShippingRates(liveId, terms.hostId))
    } else if (isRefusal(answer.status) && answer.status !== 401) return bidsWithoutOrder.remove(task, note)
    else await rest()
  }
}

export const auctionOrdersWatcher: AppWatcher = ({ once, latest, every }, services) => {
  const keyOf = ({ liveId }: { liveId: string }) => storageKeys.liveAuction + liveId

  once(initAuction, (task, request) => keepOrder(task, services, request), undefined, noteOf)
  // The app may end before the order is there, and the show before the room is open again.
  latest(authSucceeded, async task => {
    await task.waitForState(selectCurrentUserId)
    for (const note of await bidsWithoutOrder.all(task)) {
      const [liveId = '', listingId = ''] = note.split(' ')
      task.put(retrieveLiveData(liveId))
      task.put(retrieveShippingRate(liveId))
      task.put(initAuction(liveId, listingId))
    }
  })
  every(initAuction, (task, request) => task.spawn(() => storage.set(keyOf(request), request.payload.listingId)))
  latest(retrieveLiveAuctionInfo, async (task, request) => {
    const listingId = await task.wait(storage.get(keyOf(request)))
    if (listingId) task.put(initAuction(request.liveId, listingId))
  })
}
