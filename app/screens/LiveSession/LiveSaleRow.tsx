import { StyleSheet, View } from 'react-native'
import { PulsingText } from '../../components/live/auction/PulsingText.tsx'
import { useListings } from '../../components/live/channel/ListingsProvider.tsx'
import { PlantLink } from '../../components/live/PlantLink.tsx'
import { ShippingSizeIcon } from '../../components/live/ShippingSizeIcon.tsx'
import { useLivePrice } from '../../components/live/store/useLivePrice.ts'
import { useUnits } from '../../components/live/store/usePlantState.ts'
import { VideoText } from '../../components/live/VideoText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { LiveListingEvent } from '../../domain/live/events.ts'

const { PRIMARY, SECONDARY, WHITE } = materialTheme.COLORS

/** The plant on screen and its price, for viewers and host. */
export const LiveSaleRow = () => {
  const { currentListing } = useListings()
  return currentListing ? <Row plant={currentListing} /> : null
}

const Row = ({ plant }: { plant: LiveListingEvent }) => {
  const { listingId, title, shippingSize } = plant
  const quantity = useUnits(plant)
  const price = useLivePrice(plant)
  return (
    <View style={styles.row}>
      <PlantLink
        listingId={listingId}
        aria-label={quantity > 1 ? `${title}, ${quantity} left` : title}
        style={styles.title}
      >
        <VideoText bold numberOfLines={2} style={styles.words}>
          {title}
        </VideoText>
        {quantity > 1 && <VideoText bold color={SECONDARY}>{`x${quantity}`}</VideoText>}
      </PlantLink>
      <ShippingSizeIcon shippingSize={shippingSize} />
      <View style={styles.tag}>
        <View style={styles.price}>
          <PulsingText bold color={PRIMARY}>
            {price}
          </PulsingText>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  title: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flexShrink: 1 },
  tag: { padding: 3, borderRadius: 5, backgroundColor: WHITE },
  price: { paddingHorizontal: 8, borderRadius: 5, backgroundColor: SECONDARY },
})
