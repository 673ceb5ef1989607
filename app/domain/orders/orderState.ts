import type { Booking, OrderLike } from '../records/records.ts'
import { type OrderState, stateAfter } from './orderGraph.ts'
import { txIsInNegotiation, txLastTransition, type TxRole } from './orderProcess.ts'

/** How an order stands, in the words of a list. */
export interface OrderStateProps {
  /** The key of a text. */
  readonly label: string
  /** The name of a colour of the theme. */
  readonly color: 'PINK' | 'PRIMARY_DARK' | 'ERROR' | 'MUTED' | 'ACTIVE' | 'SUCCESS_DARK' | 'INFO'
  /** Somebody asked something, and bought nothing. */
  readonly isEnquire?: boolean
  readonly isBold?: boolean
  /** It waits for whoever looks. */
  readonly needAction?: boolean
  readonly canLetAReview?: boolean
}

/** So long an offer is news; it can be accepted for longer. */
const offerIsFresh = 72 * 3_600_000

/** What has not been answered by then is called expired. */
export const isOldOffer = (order: OrderLike | null | undefined, now: number) =>
  txIsInNegotiation(order) && now > (order?.attributes?.lastTransitionedAt?.getTime() ?? NaN) + offerIsFresh

/** Nothing for orders that ran out unpaid, and for those that are being paid on a page of the provider's. */
export function getCurrentBookingStateProps(
  order: OrderLike | undefined,
  role: TxRole,
  now: number,
): OrderStateProps | undefined {
  const state = stateAfter(txLastTransition(order))
  return state && propsOf(state, role === 'customer', isOldOffer(order, now))
}

function propsOf(state: OrderState, isBuyer: boolean, isOld: boolean): OrderStateProps | undefined {
  switch (state) {
    case 'enquiry':
      return { label: 'screen:booking:stateEnquiry', color: 'PINK', isEnquire: true }
    case 'pending-payment':
      return { label: 'screen:booking:statePendingPayment', color: 'PRIMARY_DARK' }
    case 'pending-reserve-confirm':
    case 'pending-confirm':
      return { label: 'screen:booking:statePendingAuction', color: 'ERROR', isBold: true, needAction: true }
    case 'auction-expired':
      return { label: 'screen:booking:stateExpirePendingAuction', color: 'MUTED' }
    case 'purchased':
      return { label: 'screen:booking:statePurchased', color: 'ACTIVE', needAction: !isBuyer }
    case 'negotiation':
      return isOld
        ? { label: 'screen:booking:stateNegotiationExpired', color: 'ACTIVE', isBold: false }
        : { label: 'screen:booking:stateNegotiation', color: 'ACTIVE', isBold: true }
    case 'pending-confirm-offer':
      return { label: 'screen:booking:stateCompletedOffer', color: 'ACTIVE' }
    case 'delivered':
      return { label: `screen:booking:stateDelivered${isBuyer ? 'Customer' : 'Provider'}`, color: 'SUCCESS_DARK' }
    case 'received-dispute-phase':
      return { label: 'screen:booking:stateReceivedBeforeDispute', color: 'PRIMARY_DARK' }
    case 'received':
      return { label: 'screen:booking:stateReceived', color: 'INFO' }
    case 'disputed':
      return { label: 'screen:booking:stateDisputed', color: 'ERROR' }
    case 'canceled':
      return { label: 'screen:booking:stateCanceled', color: 'MUTED' }
    case 'completed':
      return { label: 'screen:booking:stateReceivedComplete', color: 'INFO', canLetAReview: true }
    case 'reviewed-by-customer':
      return reviewed(isBuyer)
    case 'reviewed-by-provider':
      return reviewed(!isBuyer)
    case 'reviewed':
      return { label: 'screen:booking:stateReviewed', color: 'PRIMARY_DARK' }
  }
}

const reviewed = (byViewer: boolean): OrderStateProps =>
  byViewer
    ? { label: 'screen:booking:stateReviewGiven', color: 'ACTIVE', canLetAReview: false }
    : { label: 'screen:booking:stateReviewNeeded', color: 'PRIMARY_DARK', canLetAReview: true }

/** The plants that were bought; the first is the one that the order was begun for. */
export const getOrderedIds = ({ listingId, attributes }: Booking): readonly string[] => {
  const { otherListing = [] } = attributes.protectedData ?? {}
  return [...(listingId ? [listingId] : []), ...otherListing.map(({ id }) => id)]
}

/** Those, and the show in which they were sold: it tells where the order is paid. */
export const getListingIds = (order: Booking): readonly string[] => [
  ...getOrderedIds(order),
  ...(order.liveId ? [order.liveId] : []),
]

/** What was bought, in one line. */
export const getItemTitles = (title = '', otherListing: readonly { readonly name?: string }[] = []) =>
  [title, ...otherListing.map(({ name }) => name)].filter(Boolean).join(', ')
