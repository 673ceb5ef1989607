import { StyleSheet, View } from 'react-native'
import { AuctionCountdownBadge } from '../../components/listing/AuctionCountdownBadge.tsx'
import { ClosedBadge, SoldOutBadge } from '../../components/listing/statusBadges.tsx'
import type { ListingCardData } from '../../domain/listingCard.ts'

const badgeOf = ({ listingType, isAuctionClosed, isSoldOut, auctionDate }: ListingCardData) => {
  if (listingType !== 'auction') return isSoldOut && <SoldOutBadge />
  return isAuctionClosed ? <ClosedBadge /> : <AuctionCountdownBadge auctionDate={auctionDate} />
}

/** How the sale stands, over the corner of the photo. */
export const FeedListingBadge = ({ listing }: { listing: ListingCardData }) => (
  <View style={styles.corner}>{badgeOf(listing)}</View>
)

const styles = StyleSheet.create({ corner: { position: 'absolute', top: 11, left: 8 } })
