import { ReviewCardContainer } from '../../components/reviews/ReviewCardContainer.tsx'
import type { Booking } from '../../domain/records.ts'
import { Section } from './Section.tsx'

export const BuyersReview = ({ order: { customerReviewId } }: { order: Booking }) =>
  customerReviewId && (
    <Section>
      <ReviewCardContainer id={customerReviewId} showAllContent />
    </Section>
  )
