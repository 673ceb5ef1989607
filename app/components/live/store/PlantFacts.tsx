import { StyleSheet, View } from 'react-native'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { getLiveListingDesc } from '../../../domain/live/listingDesc.ts'
import { getIsSoldOut } from '../../../domain/live/plantState.ts'
import { tiedTitle } from '../../../domain/tiedTitle.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { AppText } from '../../ui/text/AppText.tsx'
import { materialTheme } from '../../ui/theme.ts'
import { ShippingSizeIcon } from '../ShippingSizeIcon.tsx'
import { PlantCover } from './PlantCover.tsx'
import { useLivePrice } from './useLivePrice.ts'
import { useUnits } from './usePlantState.ts'

interface Props {
  plant: LiveListingEvent
  /** Of one that is not published yet. */
  photo?: string
  /** What else there is to say. */
  children?: React.ReactNode
}

/** What a row tells of a plant of a show, from its photo to its price. */
export const PlantFacts = ({ plant, photo, children }: Props) => {
  const { listingId, title, shippingSize } = plant
  const price = useLivePrice(plant)
  return (
    <>
      <PlantCover listingId={listingId} size={60} photo={photo} />
      <View style={styles.words}>
        <AppText size={15} numberOfLines={2}>
          {tiedTitle(title)}
        </AppText>
        <View style={styles.facts}>
          <Standing plant={plant} price={price} />
          <ShippingSizeIcon shippingSize={shippingSize} />
        </View>
        {children}
      </View>
    </>
  )
}

/** What it costs, and how many there are or that it is gone. */
const Standing = ({ plant, price }: { plant: LiveListingEvent; price: string }) => {
  const quantity = useUnits(plant)
  const isGone = useClock(now => getIsSoldOut({ ...plant, quantity }, now))
  if (!isGone) {
    const about = getLiveListingDesc({ ...plant, quantity })
    // Nobody has said yet what one costs that is only begun.
    return (
      <AppText muted style={styles.standing}>
        {plant.price ? `${price} ${about}` : about}
      </AppText>
    )
  }
  return (
    <>
      <AppText muted>{price}</AppText>
      <View style={styles.badge}>
        <AppText bold size={9}>
          {plant.isAuction ? 'CLOSED' : 'SOLD OUT'}
        </AppText>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  words: { flex: 1, gap: 2 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  standing: { flexShrink: 1 },
  badge: { paddingHorizontal: 4, paddingVertical: 1, borderRadius: 4, backgroundColor: materialTheme.COLORS.SECONDARY },
})
