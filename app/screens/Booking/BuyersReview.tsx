import { ReadMoreText } from '../../components/ReadMoreText.tsx'
import { ReviewMediaView } from '../../components/reviews/ReviewMediaView.tsx'
import { Stars } from '../../components/reviews/Stars.tsx'
import type { Booking } from '../../domain/records.ts'
import { formatReviewContent } from '../../domain/reviewText.ts'
import { useSelector } from '../../store/hooks.ts'
import { Section } from './Section.tsx'

/** What the buyer says of the seller, with the photo and the film to share; both sides know who wrote it. */
export const BuyersReview = ({ order: { customerReviewId = '' } }: { order: Booking }) => {
  const { content, rating } = useSelector(({ entities }) => entities.reviews[customerReviewId]) ?? {}
  const words = formatReviewContent(content)
  return (
    words !== '' && (
      <Section style={styles.review}>
        {rating !== undefined && <Stars rating={rating} />}
        <ReadMoreText text={words} />
        <ReviewMediaView canShare content={content} />
      </Section>
    )
  )
}

const styles = { review: { alignItems: 'center' } } as const
