import { StyleSheet, View } from 'react-native'
import { SaleBadge } from '../../components/listings/SaleBadge.tsx'
import type { ListingCardData } from '../../domain/listings/listingCard.ts'

/** How the sale stands, over the corner of the photo. */
export const FeedListingBadge = ({ listing }: { listing: ListingCardData }) => (
  <View style={styles.corner}>
    <SaleBadge listing={listing} />
  </View>
)

const styles = StyleSheet.create({ corner: { position: 'absolute', top: 11, left: 8 } })
