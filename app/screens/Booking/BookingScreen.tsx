/*
 * Puts the page of one order together and hands the order and the viewer's role to its sections.
 * Two hooks act when the page is used: one is told which order is open, the other may start a
 * review. The sections then decide for themselves whether they have something to show.
 */
import { useOpened } from '../../components/orders/useOpened.ts'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { needsAttention } from '../../domain/orders/orderActions.ts'
import { BookingActions } from './BookingActions.tsx'
import { BookingDateRow } from './BookingDateRow.tsx'
import { BookingHeading } from './BookingHeading.tsx'
import { BookingListingsStrip } from './BookingListingsStrip.tsx'
import { BookingPrice } from './BookingPrice.tsx'
import { BookingReviews } from './BookingReviews.tsx'
import { BookingScrollView } from './BookingScrollView.tsx'
import { BookingTimeline } from './BookingTimeline.tsx'
import { Interlocutors } from './Interlocutors.tsx'
import { ReviewButton } from './ReviewButton.tsx'
import { ReviewSentNotice } from './ReviewSentNotice.tsx'
import { ShipToAddressReminder } from './ShipToAddressReminder.tsx'
import { useReviewAtOnce } from './useReviewAtOnce.ts'

interface Props extends OrderProps {
  /** It was read since the page opened. */
  isFresh: boolean
  /** Whoever opened the page wants to write a review. */
  wantsReview: boolean
}

/** Where an order stands, and what its buyer or seller can do about it. */
export const BookingScreen = ({ isFresh, wantsReview, ...known }: Props) => {
  const { order, role } = known
  useOpened(known)
  // Both have to be true: the wish for a review waits until the order has been read since opening,
  // so that the hook does not act on an older copy.
  useReviewAtOnce(known, wantsReview && isFresh)
  // The notice stands outside the scroll view and does not move with it. When the order needs
  // attention the view goes to its end, so BookingActions has to remain the last child. Orders
  // with a liveId get no timeline.
  return (
    <>
      <ReviewSentNotice bookingId={order._id} />
      <BookingScrollView waitsAtEnd={needsAttention(order, role)}>
        <BookingHeading {...known} />
        <BookingReviews {...known} />
        <ReviewButton {...known} />
        <ShipToAddressReminder {...known} />
        <BookingDateRow startAt={order.startAt} />
        <BookingListingsStrip order={order} />
        <BookingPrice {...known} />
        <Interlocutors {...known} />
        <ShipToAddressReminder {...known} />
        {!order.liveId && <BookingTimeline {...known} />}
        <ReviewButton {...known} />
        <BookingActions {...known} />
      </BookingScrollView>
    </>
  )
}
