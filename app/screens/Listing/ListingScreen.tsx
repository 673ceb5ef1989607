import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { AppText } from '../../components/AppText.tsx'
import { BidHistory } from '../../components/listing/BidHistory.tsx'
import { WishlistHeartButton } from '../../components/listing/WishlistHeartButton.tsx'
import { SellerReviewsCarousel } from '../../components/reviews/SellerReviewsCarousel.tsx'
import { SellerOtherListings } from '../../components/seller/SellerOtherListings.tsx'
import { BASE, kitColors } from '../../components/theme.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { fetchListing } from '../../store/listing.ts'
import { selectAuthorInfo, selectCanPayWithKlarna, selectTitle } from '../../store/listingSelectors.ts'
import { fetchUser } from '../../store/user.ts'
import { FollowSellerButton } from './FollowSellerButton.tsx'
import { ListingFooter } from './ListingFooter.tsx'
import { PlantInfoTable } from './PlantInfoTable.tsx'
import { SellerBlock } from './SellerBlock.tsx'
import { SimilarListingsCarousel } from './SimilarListingsCarousel.tsx'
import { TrustSection } from './TrustSection.tsx'

export const ListingScreen = ({ params }: { params: NonNullable<ListingPage> }) => {
  const { listingId = '' } = params
  const dispatch = useDispatch()
  const title = useSelector(selectTitle(listingId))
  const canPayWithKlarna = useSelector(selectCanPayWithKlarna(listingId))
  const { authorId, authorUsername } = useSelector(selectAuthorInfo(listingId))
  useEffect(() => {
    dispatch(fetchListing(listingId))
  }, [dispatch, listingId])
  useEffect(() => {
    if (authorId) dispatch(fetchUser(authorId, undefined, true))
  }, [authorId, dispatch])

  return (
    <View style={styles.page}>
      <ScrollView>
        <View style={styles.content}>
          <View style={styles.actions}>
            <FollowSellerButton userId={authorId} />
            <WishlistHeartButton listingId={listingId} notFloating whiteBackground />
          </View>
          <AppText h3 bold role="heading">
            {title}
          </AppText>
          <BidHistory listingId={listingId} />
          <PlantInfoTable listingId={listingId} />
          <TrustSection canPayWithKlarna={canPayWithKlarna} />
          <SellerBlock listingId={listingId} />
        </View>
        <SellerReviewsCarousel authorId={authorId} />
        <SellerOtherListings userId={authorId} firstName={authorUsername} besideListing={listingId} />
        <SimilarListingsCarousel listingId={listingId} />
      </ScrollView>
      <ListingFooter listingId={listingId} params={params} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: kitColors.WHITE },
  content: { padding: BASE },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: BASE / 2 },
})
