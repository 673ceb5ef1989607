import { StyleSheet, View } from 'react-native'
import { type ListingCardData, shipsFree } from '../../domain/listings/listingCard.ts'
import { SaleBadge } from './SaleBadge.tsx'
import { FreeShippingBadge, ShippingRegionBadge } from './statusBadges.tsx'

interface Props {
  listing: ListingCardData
  isResult: boolean
}

/** How things stand with a plant, over the corner of its photo. */
export const ListingBadges = ({ listing, isResult }: Props) => {
  const { allowedShippingCountries } = listing
  const isRegional = !listing.shipWorldwideFromOutdoorUs && Boolean(allowedShippingCountries?.length)
  return (
    <View style={styles.stack}>
      <SaleBadge listing={listing} />
      {shipsFree(listing) && <FreeShippingBadge />}
      {!isResult && <ShippingRegionBadge isRegional={isRegional} />}
    </View>
  )
}

const styles = StyleSheet.create({ stack: { position: 'absolute', top: 11, left: 8 } })
