/*
 * Shows the reviews of an order, the buyer's before the seller's. The order holds only their ids:
 * each Review looks up its own in the store and is given its author by the parent, which has both
 * parties from useParties.
 */
import { StyleSheet, View } from 'react-native'
import { ReviewMediaView } from '../../components/orders/ReviewMediaView.tsx'
import { Stars } from '../../components/orders/Stars.tsx'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { useParties } from '../../components/orders/useParties.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { ReadMoreText } from '../../components/ui/text/ReadMoreText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { formatReviewContent } from '../../domain/orders/reviewText.ts'
import { settings } from '../../settings.ts'
import { useSelector } from '../../store/hooks.ts'
import { Section } from './Section.tsx'

/** What buyer and seller say of each other. */
export const BookingReviews = (known: OrderProps) => {
  const { buyer, seller } = useParties(known)
  // The customer's id belongs to the review that the buyer wrote, the provider's to the seller's;
  // swapped, each text would stand under the wrong name and picture.
  const { customerReviewId, providerReviewId } = known.order
  return (
    <>
      <Review id={customerReviewId} author={buyer} />
      <Review id={providerReviewId} author={seller} />
    </>
  )
}

/** With the photo and the film to share. */
const Review = ({ id = '', author }: { id?: string; author: ReturnType<typeof useParties>['other'] }) => {
  // A review that the store does not hold gives an empty object, so content and rating are
  // undefined and reading them does not throw.
  const { content, rating } = useSelector(({ entities }) => entities.reviews[id]) ?? {}
  const words = formatReviewContent(content, settings)
  // The words decide about the whole section: if they come out empty, stars, photo and film are
  // left out as well. The rating is compared with undefined, so a rating of 0 would still show its
  // stars.
  return (
    words !== '' && (
      <Section style={styles.review}>
        <View style={styles.author}>
          <UserAvatar {...author} />
          <AppText bold>{author.firstName}</AppText>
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
  author: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
})
