import { StyleSheet, View } from 'react-native'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { getLiveListingDesc } from '../../../domain/live/listingDesc.ts'
import { getIsSoldOut } from '../../../domain/live/plantState.ts'
import { tiedTitle } from '../../../domain/tiedTitle.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { PlantLink } from '../PlantLink.tsx'
import { ShippingSizeIcon } from '../ShippingSizeIcon.tsx'
import { PlantCover } from './PlantCover.tsx'
import { useUnits } from './usePlantState.ts'
import { useLivePrice } from './useLivePrice.ts'
import { useShowPlant } from './useShowPlant.ts'

const { COLORS } = materialTheme

/** What somebody can do with a plant of the store. */
export type StoreAction = React.ComponentType<{ plant: LiveListingEvent }>

interface Props {
  listingId: string
  Action?: StoreAction
}

/** One plant in the store of a show; a tap opens its page over the room. */
export const StoreRow = ({ listingId, Action }: Props) => {
  const plant = useShowPlant(listingId)
  return plant ? <Row plant={plant} Action={Action} /> : null
}

const Row = ({ plant, Action }: { plant: LiveListingEvent; Action?: StoreAction }) => {
  const { listingId, title, shippingSize } = plant
  const price = useLivePrice(plant)
  return (
    <View style={styles.row}>
      <PlantLink listingId={listingId} style={styles.plant}>
        <PlantCover listingId={listingId} size={60} />
        <View style={styles.words}>
          <AppText size={15} numberOfLines={2}>
            {tiedTitle(title)}
          </AppText>
          <View style={styles.facts}>
            <Standing plant={plant} price={price} />
            <ShippingSizeIcon shippingSize={shippingSize} />
          </View>
        </View>
      </PlantLink>
      {/* Rows are used again for other plants. */}
      {Action && <Action key={listingId} plant={plant} />}
    </View>
  )
}

/** What it costs, and how many there are or that it is gone. */
const Standing = ({ plant, price }: { plant: LiveListingEvent; price: string }) => {
  const quantity = useUnits(plant)
  const isGone = useClock(now => getIsSoldOut({ ...plant, quantity }, now))
  if (!isGone) {
    return <AppText muted style={styles.standing}>{`${price} ${getLiveListingDesc({ ...plant, quantity })}`}</AppText>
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
  row: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.BORDER_COLOR,
    backgroundColor: COLORS.WHITE,
  },
  plant: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  words: { flex: 1, gap: 2 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  standing: { flexShrink: 1 },
  badge: { paddingHorizontal: 4, paddingVertical: 1, borderRadius: 4, backgroundColor: COLORS.SECONDARY },
})
