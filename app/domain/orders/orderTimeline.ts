import type { Booking, Transition } from '../records/records.ts'
import type { TransitionName } from './orderGraph.ts'
import { TRANSITION_CONFIRM_PAYMENT, txHasBeenReceived, type TxRole } from './orderProcess.ts'

type Text = string | { readonly own: string; readonly other: string } | { readonly [role in TxRole]: string }

const received = 'screen:booking:transitionReceived'
const over = 'screen:booking:transitionExpire'
const agreed = 'screen:booking:paymentAfterBidRequest'
const paid = 'screen:booking:autoPaymentRequest'
const disputed = { own: 'screen:booking:ownTransitionDispute', other: 'screen:booking:transitionDispute' }
const reviewed = { own: 'screen:booking:ownTransitionReview', other: 'screen:booking:transitionReview' }

/** Steps that say nothing to people are missing. */
const texts: { readonly [step in TransitionName]?: Text } = {
  'transition/customer-accept-offer': agreed,
  'transition/provider-accept-offer': agreed,
  'transition/request-payment-after-bid': agreed,
  'transition/accept-reserve-bid': 'screen:booking:acceptReserveBidRequest',
  'transition/confirm-payment': {
    own: 'screen:booking:ownTransitionRequest',
    other: 'screen:booking:transitionRequest',
  },
  'transition/force-payment': paid,
  'transition/auto-payment': paid,
  'transition/request-payment-after-reserve-bid': {
    customer: 'screen:booking:customerReserveRequest',
    provider: 'screen:booking:sellerReserveRequest',
  },
  'transition/expire-reserve-pending': 'screen:booking:expiredReserveRequest',
  'transition/expire-payment': over,
  'transition/mark-delivered': {
    own: 'screen:booking:ownTransitionDelivered',
    other: 'screen:booking:transitionDelivered',
  },
  'transition/mark-received': received,
  'transition/auto-mark-received': received,
  'transition/mark-received-from-purchased': received,
  'transition/mark-received-from-disputed': received,
  'transition/dispute': disputed,
  'transition/received-dispute': disputed,
  'transition/cancel': over,
  'transition/auto-cancel': over,
  'transition/auto-cancel-from-disputed': over,
  'transition/cancel-from-disputed': over,
  'transition/review-1-by-provider': reviewed,
  'transition/review-1-by-customer': reviewed,
  'transition/review-2-by-provider': reviewed,
  'transition/review-2-by-customer': reviewed,
}

/** What a step says to one side of the order: the key of a text, if it says anything. */
export function resolveTransitionMessage({ transition, by }: Transition, role: TxRole): string | undefined {
  const text = Object.hasOwn(texts, transition) ? texts[transition as TransitionName] : undefined
  if (typeof text !== 'object') return text
  return 'own' in text ? text[by === role ? 'own' : 'other'] : text[role]
}

export interface OrderEvent extends Transition {
  readonly text: string
  /** What the buyer wrote along with it. */
  readonly message?: string
}

/** What happened to an order so far, as one side reads it, the oldest first. */
export function getTimeline(order: Booking, role: TxRole): readonly OrderEvent[] {
  /** The dispute window: reviews are no longer to be waited for. */
  const isClosed = txHasBeenReceived(order)
  const events = (order.attributes.transitions ?? []).flatMap(step => {
    const told = resolveTransitionMessage(step, role)
    const text = told === received && isClosed ? 'screen:booking:transitionReceivedForGood' : told
    const message = step.transition === TRANSITION_CONFIRM_PAYMENT ? order.customerPresentationMessage : undefined
    return text ? [{ ...step, text, message }] : []
  })
  // That a payment is awaited is true only until something else has happened.
  return events.filter(({ text }, place) => text !== agreed || place === events.length - 1)
}
