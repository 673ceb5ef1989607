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

/** What buyer and seller say of each other. */
export const BookingReviews = (known: OrderProps) => {
  const { buyer, seller } = useParties(known)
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
  const { content, rating } = useSelector(({ entities }) => entities.reviews[id]) ?? {}
  const words = formatReviewContent(content)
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
