import { useState } from 'react'
import { ScrollView, type ScrollViewProps, StyleSheet, useWindowDimensions, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectReviewsOfSeller } from '../../store/orders/reviewSelectors.ts'
import { settings } from '../../settings.ts'
import { selectReviewsTotalItems } from '../../store/users/userSelectors.ts'
import { Button } from '../ui/Button.tsx'
import { snapped, snapping } from '../ui/lists/snap.ts'
import { Skeleton } from '../ui/Skeleton.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { ReviewCardContainer } from './ReviewCardContainer.tsx'
import { ReviewsHeading } from './ReviewsHeading.tsx'

const { COLORS } = materialTheme
const shown = 10

/** What others say of a seller, in a row to leaf through. */
export const SellerReviewsCarousel = ({ authorId }: { authorId: string }) => {
  const { width } = useWindowDimensions()
  const count = useSelector(selectReviewsTotalItems(authorId))
  const name = useSelector(({ entities }) => entities.users[authorId]?.metadata?.username)
  const reviewsIds = useSelector(selectReviewsOfSeller(authorId, settings))
  const [nextPlace, setNextPlace] = useState(1)
  if (count === 0 || reviewsIds?.length === 0) return null

  const openAll = (anchorId = 0) => push('Reviews', { reviewsIds, anchorId, left: true })
  const cards = reviewsIds?.slice(0, shown)
  const card = { width: width - sides }
  const step = card.width + gap
  const leaf: ScrollViewProps['onScroll'] = ({ nativeEvent }) =>
    setNextPlace(Math.max(nextPlace, Math.ceil(nativeEvent.contentOffset.x / step) + 1))

  return (
    <View style={styles.reviews}>
      <ReviewsHeading userId={authorId} title={t('screen:reviews:numberOfComments', { name, count })} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        disableIntervalMomentum
        scrollEventThrottle={50}
        onScroll={leaf}
        snapToOffsets={cards?.map((_, place) => Math.max(0, BASE + place * step - sides / 2))}
        style={snapping}
        contentContainerStyle={styles.row}
      >
        {cards?.map((id, place) => (
          <View key={id} style={[styles.box, card, snapped]}>
            <ReviewCardContainer id={id} left isFar={place > nextPlace} onPress={() => openAll(place)} />
          </View>
        )) ?? <Skeleton width={card.width} height={usualHeight} radius={5} />}
      </ScrollView>
      <Button
        clear
        height={44}
        color={COLORS.PRIMARY}
        disabled={!reviewsIds}
        title={t('screen:listing:ShowAllReviews')}
        onPress={() => openAll()}
      />
    </View>
  )
}

/** What a card in the middle leaves to its neighbours, so that one sees that there are more. */
const sides = 70
const gap = 20
/** Of a card with a photo: the room is the same with and without, and while they are loading. */
const usualHeight = 170

const styles = StyleSheet.create({
  reviews: { paddingVertical: BASE, gap: BASE / 2 },
  row: { paddingHorizontal: BASE, gap },
  box: { minHeight: usualHeight, padding: BASE, borderRadius: 5, backgroundColor: COLORS.GREY_LIGHT },
})
