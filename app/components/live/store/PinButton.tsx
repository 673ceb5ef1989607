import { ActivityIndicator, StyleSheet } from 'react-native'
import { Pulse } from '../../../device/appearance/Pulse'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { Icon } from '../../ui/Icon.tsx'
import { Tap } from '../../ui/Tap.tsx'
import { materialTheme } from '../../ui/theme.ts'
import { useListings } from '../channel/ListingsProvider.tsx'
import { useSending } from '../useSending.ts'
import { usePlantState } from './usePlantState.ts'

const { PRIMARY, SUCCESS_DARK, TRUE_BLACK } = materialTheme.COLORS

/** Brings a plant on everybody's screen, once more if it is there already. One that nobody can get has no pin. */
export const PinButton = ({ plant }: { plant: LiveListingEvent }) => {
  const { pinListing, currentListing } = useListings()
  const state = usePlantState(plant)
  const isPinned = currentListing?.listingId === plant.listingId
  const { loading, onPress } = useSending(() => pinListing(plant))
  if (state === 'soldOut') return null
  return (
    <Tap
      aria-label={`Pin ${plant.title}`}
      aria-pressed={isPinned}
      aria-busy={loading}
      style={styles.button}
      onPress={loading ? undefined : onPress}
    >
      {loading ? (
        <ActivityIndicator color={PRIMARY} />
      ) : isPinned ? (
        <Pulse kind="grow" duration={400}>
          <Icon family="Ionicons" name="pin" size={25} color={SUCCESS_DARK} />
        </Pulse>
      ) : (
        <Icon family="Ionicons" name="pin-outline" size={25} color={TRUE_BLACK} />
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
})
