import { StyleSheet, View } from 'react-native'
import { BidHistory } from '../../components/listings/BidHistory.tsx'
import { SellerOtherListings } from '../../components/listings/SellerOtherListings.tsx'
import { SellerReviewsCarousel } from '../../components/orders/SellerReviewsCarousel.tsx'
import { BASE } from '../../components/ui/theme.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorInfo, selectCanPayWithKlarna } from '../../store/listings/listingSelectors.ts'
import { selectIsGone } from '../../store/users/userSelectors.ts'
import { PlantInfoTable } from './PlantInfoTable.tsx'
import { SellerBlock } from './SellerBlock.tsx'
import { SimilarListingsCarousel } from './SimilarListingsCarousel.tsx'
import { TrustSection } from './TrustSection.tsx'
import { useVisit } from './useVisit.ts'

/** Everything below the name of the plant. In a live show nobody needs to be told of its seller. */
export const ListingSections = ({ params }: { params: NonNullable<ListingPage> }) => {
  const { listingId = '', isFromLiveSession = false } = params
  useVisit(params)
  const canPayWithKlarna = useSelector(selectCanPayWithKlarna(listingId))
  const { authorId, authorUsername } = useSelector(selectAuthorInfo(listingId))
  const isSellerGone = useSelector(selectIsGone(authorId))
  const hasSeller = authorId !== '' && !isSellerGone
  return (
    <>
      <View style={[styles.padded, isFromLiveSession && styles.last]}>
        <BidHistory listingId={listingId} />
        <PlantInfoTable listingId={listingId} />
        <TrustSection canPayWithKlarna={canPayWithKlarna} />
        {!isFromLiveSession && hasSeller && <SellerBlock listingId={listingId} />}
      </View>
      {!isFromLiveSession && (
        <>
          {hasSeller && (
            <>
              <SellerReviewsCarousel authorId={authorId} />
              <SellerOtherListings userId={authorId} firstName={authorUsername} besideListing={listingId} />
            </>
          )}
          <SimilarListingsCarousel listingId={listingId} />
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({ padded: { padding: BASE, gap: BASE }, last: { paddingBottom: 4 * BASE } })
