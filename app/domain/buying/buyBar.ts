import { getCanMakeOffers } from '../listings/listingPrice.ts'
import { type OrderState, stateAfter } from '../orders/orderGraph.ts'
import { txHasBeenNegotiatied, txLastTransition } from '../orders/orderProcess.ts'
import { isBuyNow, isToPay } from '../orders/purchase.ts'
import { unitsOf } from '../records/lineItems.ts'
import type { Booking, Listing, OrderLike } from '../records/records.ts'

/** What stands at the left, beside the way to the plant. */
type Left = 'price' | 'standingBid' | 'agreedPrice' | 'offer' | 'nothing'

interface Buying {
  readonly kind: 'buy'
  readonly left: Left
  /** How many the checkout opens with; "ask" lets the buyer say. */
  readonly quantity: number | 'ask'
  /** The order that is paid; without one a new order is made. */
  readonly bookingId?: string
  readonly hasPayInFour: boolean
}

/** What a person may do now to get a plant, or why nothing; of an "unavailable" one nobody knows the stock or the price. */
export type KnownBar =
  | Buying
  | { readonly kind: 'bid' | 'closed' | 'paid' | 'soldOut' | 'unavailable'; readonly left: Left }
  /** It is auctioned in a live show, and nowhere else. */
  | { readonly kind: 'inShow'; readonly left: 'nothing'; readonly liveId: string }

export type BuyBar =
  | KnownBar
  /** There is no bar. */
  | { readonly kind: 'none' }
  /** Only its frame, while it is not known yet whether the plant is on sale, who looks or what they would pay. */
  | { readonly kind: 'frame'; readonly hasPayInFour: boolean }

/** With what the page was opened, if it was to pay an order. */
interface ToPay {
  readonly bookingId?: string
  readonly canBuyOffer?: boolean
  readonly canBuyAuction?: boolean
}
type Offered = Pick<Listing, 'authorId' | 'publicData' | 'currentStock' | 'state' | 'isClosed' | 'deleted'>

export interface Situation extends ToPay {
  readonly listing?: Offered
  readonly isSignedIn: boolean
  /** Empty until the record of whoever is signed in is there. */
  readonly userId: string
  /** Nobody reads what an invoice was for once somebody else has begun to pay it. */
  readonly hasPrice: boolean
  /** It is an invoice, and this person has paid it. */
  readonly isPaidInvoice: boolean
  readonly isPriceSettled: boolean
  readonly hasAuctionEnded: boolean
  /** What is known of the order `bookingId`. */
  readonly booking?: OrderLike
  /** It was read since the page was opened, or turned out not to be theirs: as it was stored, it may be old. */
  readonly isBookingRead: boolean
  /** What this person has won or agreed on, however they came here. */
  readonly agreed?: Booking
}

export function getBuyBar(situation: Situation): BuyBar {
  const { listing, isSignedIn, userId, isPriceSettled } = situation
  if (!listing) return { kind: 'frame', hasPayInFour: false }
  if (userId && userId === listing.authorId) return { kind: 'none' }

  const bar = barFor(listing, situation)
  const needsPrice = bar.left === 'price' || bar.left === 'offer'
  const isUnsettled =
    !isRead(listing) || (isSignedIn && !userId) || (needsPrice && !isPriceSettled) || isOrderAwaited(situation)
  return isUnsettled ? { kind: 'frame', hasPayInFour: bar.kind === 'buy' && bar.hasPayInFour } : bar
}

/** An offer may have been accepted since its order was stored; one that waits for its payment only ever gets paid. */
const isOrderAwaited = ({ bookingId, booking, isBookingRead, isSignedIn }: Situation) =>
  bookingId !== undefined && isSignedIn && !isBookingRead && !(booking && isToPay(booking))

/** Lists show only what is on sale, and say no more of it: by now it may be closed. */
export const isRead = ({ state, deleted }: Pick<Listing, 'state' | 'deleted'>) =>
  state !== undefined || Boolean(deleted)

function barFor(listing: Offered, situation: Situation): KnownBar {
  const { authorId, publicData, currentStock, isClosed, deleted } = listing
  const isAuction = publicData.type === 'auction'
  const hasPayInFour = publicData.canPayWithKlarna ?? false
  if (deleted) return { kind: 'closed', left: 'nothing' }

  // Its plants are set aside and its price is agreed, whatever has become of the listing since.
  const toPay = getToPay(listing, situation)
  if (toPay) {
    const { order, isOffer, bookingId } = toPay
    // Of an auction in a show the listing knows only with what it began.
    const left = isAuction && !isOffer && !publicData.liveId ? 'standingBid' : 'agreedPrice'
    return { kind: 'buy', left, quantity: unitsOf(order), bookingId, hasPayInFour }
  }
  // Sellers take paid ones off their list.
  if (situation.isPaidInvoice) return { kind: 'paid', left: 'price' }
  const isWon = Boolean(publicData.liveId) && currentStock?.quantity === 0
  if (isClosed || (isAuction && isWon)) return { kind: 'closed', left: 'nothing' }
  if (isAuction && publicData.liveId) return { kind: 'inShow', left: 'nothing', liveId: publicData.liveId }
  if (isAuction) return { kind: situation.hasAuctionEnded ? 'closed' : 'bid', left: 'standingBid' }

  const left = getCanMakeOffers({ authorId, publicData }, situation.userId) ? 'offer' : 'price'
  if (!currentStock) return { kind: 'unavailable', left }
  const { quantity } = currentStock
  if (quantity <= 0) return { kind: 'soldOut', left: situation.hasPrice ? left : 'nothing' }
  if (!situation.hasPrice) return { kind: 'unavailable', left }
  // It is sold whole.
  const isFixed = quantity === 1 || publicData.isQuickSell
  return { kind: 'buy', left, quantity: isFixed ? quantity : 'ask', hasPayInFour }
}

const unpaid: readonly OrderState[] = ['pending-confirm', 'pending-confirm-offer', 'pending-payment']

/** The order that the page was opened to pay, else that of whoever holds a plant which nobody else can get any more. */
function getToPay({ publicData, currentStock }: Offered, situation: Situation) {
  const { bookingId, canBuyOffer = false, booking: order, agreed } = situation
  if (isOpenedToPay(situation)) return { bookingId, isOffer: canBuyOffer || txHasBeenNegotiatied(order), order }
  const isGone = publicData.type === 'auction' || currentStock?.quantity === 0
  return agreed && isGone && isToPay(agreed)
    ? { bookingId: agreed._id, isOffer: txHasBeenNegotiatied(agreed), order: agreed }
    : undefined
}

/** Once the order is paid, or has expired, the page is one like any other; for what is bought at once it always was. */
function isOpenedToPay({ bookingId, canBuyOffer, canBuyAuction, booking, isBookingRead }: Situation) {
  if (!bookingId && !canBuyOffer && !canBuyAuction) return false
  if (booking ? isBuyNow(booking) : isBookingRead) return false
  // A payment that ends on a page of its own leads out of the graph.
  const state = stateAfter(txLastTransition(booking))
  return !state || unpaid.includes(state)
}
