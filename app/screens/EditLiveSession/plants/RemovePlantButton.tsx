import { StyleSheet } from 'react-native'
import { usePlantState } from '../../../components/live/store/usePlantState.ts'
import { askToDelete } from '../../../components/selling/askToDelete.ts'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'
import { useRemovePlant } from './useRemovePlant.ts'

/** In the form of a plant. */
export const RemovePlantButton = ({ plant, onRemoved }: { plant: LiveListingEvent; onRemoved: () => void }) => {
  const remove = useRemovePlant()
  const state = usePlantState(plant)
  if (state === 'running' || state === 'ending') return null
  const ask = () =>
    askToDelete(t('screen:listing:DeletePlantAreYouSure'), () => {
      if (remove(plant.listingId)) onRemoved()
    })
  return (
    <Tap aria-label={`${t('screen:listing:Delete')}: ${plant.title}`} style={styles.button} onPress={ask}>
      <Icon family="Feather" name="trash-2" size={22} color={materialTheme.COLORS.ERROR} />
    </Tap>
  )
}

const styles = StyleSheet.create({ button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' } })
