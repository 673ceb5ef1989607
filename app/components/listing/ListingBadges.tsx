import { StyleSheet, View } from 'react-native'
import { type ListingCardData, shipsFree } from '../../domain/listingCard.ts'
import { AuctionCountdownBadge } from './AuctionCountdownBadge.tsx'
import { ClosedBadge, FreeShippingBadge, ShippingRegionBadge, SoldOutBadge } from './statusBadges.tsx'

interface Props {
  listing: ListingCardData
  isResult: boolean
}

/** How things stand with a plant, over the corner of its photo. */
export const ListingBadges = ({ listing, isResult }: Props) => {
  const { isAuctionClosed, isSoldOut, allowedShippingCountries } = listing
  const isAuction = listing.listingType === 'auction'
  const isRegional = !listing.shipWorldwideFromOutdoorUs && Boolean(allowedShippingCountries?.length)
  return (
    <View style={styles.stack}>
      {isAuction && !isAuctionClosed && <AuctionCountdownBadge auctionDate={listing.auctionDate} />}
      {!isAuction && isSoldOut && <SoldOutBadge />}
      {isAuction && isAuctionClosed && <ClosedBadge />}
      {shipsFree(listing) && <FreeShippingBadge />}
      {!isResult && <ShippingRegionBadge isRegional={isRegional} />}
    </View>
  )
}

const styles = StyleSheet.create({ stack: { position: 'absolute', top: 11, left: 8 } })
