import { StyleSheet, View } from 'react-native'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { tiedTitle } from '../../../domain/tiedTitle.ts'
import { BASE } from '../../ui/theme.ts'
import { PlantLink } from '../PlantLink.tsx'
import { ShippingSizeIcon } from '../ShippingSizeIcon.tsx'
import { VideoText } from '../VideoText.tsx'

/** The name of an auctioned plant, which opens its page, and the box that it comes in. */
export const AuctionListingTitle = ({ plant }: { plant: LiveListingEvent }) => {
  const { listingId, title, shippingSize } = plant
  return (
    <View style={styles.row}>
      <PlantLink listingId={listingId} style={styles.title}>
        <VideoText bold numberOfLines={2}>
          {tiedTitle(title)}
        </VideoText>
      </PlantLink>
      <ShippingSizeIcon shippingSize={shippingSize} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: BASE / 4 },
  title: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
})
