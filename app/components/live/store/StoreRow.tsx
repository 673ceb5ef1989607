import { StyleSheet, View } from 'react-native'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { PlantLink } from '../PlantLink.tsx'
import { PlantFacts } from './PlantFacts.tsx'
import { useShowPlant } from './useShowPlant.ts'

/** What somebody can do with a plant of the store. */
export type StoreAction = React.ComponentType<{ plant: LiveListingEvent }>

interface Props {
  listingId: string
  Action?: StoreAction
}

/** One plant in the store of a show; a tap opens its page over the room. */
export const StoreRow = ({ listingId, Action }: Props) => {
  const plant = useShowPlant(listingId)
  if (!plant) return null
  return (
    <View style={rowStyles.row}>
      <PlantLink listingId={listingId} style={rowStyles.plant}>
        <PlantFacts plant={plant} />
      </PlantLink>
      {/* Rows are used again for other plants. */}
      {Action && <Action key={listingId} plant={plant} />}
    </View>
  )
}

export const rowStyles = StyleSheet.create({
  row: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    borderBottomWidth: 1,
    borderBottomColor: materialTheme.COLORS.BORDER_COLOR,
    backgroundColor: materialTheme.COLORS.WHITE,
  },
  plant: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
})
