/*
 * Shows the review that the order points to by customerReviewId, under the buyer's picture and
 * first name. The review is read from the store's entities, and nothing is fetched here. Its text
 * decides whether the section appears at all.
 */
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import type { OrderProps } from '../../components/order/useOrder.ts'
import { useParties } from '../../components/order/useParties.ts'
import { ReadMoreText } from '../../components/ReadMoreText.tsx'
import { ReviewMediaView } from '../../components/reviews/ReviewMediaView.tsx'
import { Stars } from '../../components/reviews/Stars.tsx'
import { BASE } from '../../components/theme.ts'
import { UserAvatar } from '../../components/UserAvatar.tsx'
import { formatReviewContent } from '../../domain/reviewText.ts'
import { useSelector } from '../../store/hooks.ts'
import { Section } from './Section.tsx'

/** What the buyer says of the seller, with the photo and the film to share. The heading may tell of the seller's own. */
export const BuyersReview = (known: OrderProps) => {
  const { customerReviewId = '' } = known.order
  const { buyer } = useParties(known)
  // The fallback leaves content and rating undefined where the store has no such review. It stands
  // outside the selector, which would otherwise hand useSelector a new object on each run.
  const { content, rating } = useSelector(({ entities }) => entities.reviews[customerReviewId]) ?? {}
  // If this comes out empty the component renders nothing, even where there is a rating. A rating
  // of 0 is still drawn, since it is only compared with undefined.
  const words = formatReviewContent(content)
  return (
    words !== '' && (
      <Section style={styles.review}>
        <View style={styles.buyer}>
          <UserAvatar {...buyer} />
          <AppText bold>{buyer.firstName}</AppText>
        </View>
        {rating !== undefined && <Stars rating={rating} />}
        <ReadMoreText text={words} />
        <ReviewMediaView canShare content={content} />
      </Section>
    )
  )
}

const styles = StyleSheet.create({
  review: { alignItems: 'center' },
  buyer: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
})
