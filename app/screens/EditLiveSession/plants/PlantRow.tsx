import { memo } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { PinButton } from '../../../components/live/store/PinButton.tsx'
import { PlantFacts } from '../../../components/live/store/PlantFacts.tsx'
import { rowStyles } from '../../../components/live/store/StoreRow.tsx'
import { usePlantState } from '../../../components/live/store/usePlantState.ts'
import { useShowPlant } from '../../../components/live/store/useShowPlant.ts'
import { SwipeToDeleteRow } from '../../../components/selling/SwipeToDeleteRow.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { editRoute } from '../../../store/live/plantForms.ts'
import { selectSubmission } from '../../../store/submissions.ts'
import { selectTyped } from '../../../store/typed.ts'
import { usePlantEditor } from './PlantEditorProvider.tsx'
import { RowNote } from './RowNote.tsx'
import { useRemovePlant } from './useRemovePlant.ts'

const { COLORS } = materialTheme

/** A plant of the show for its host, who opens it by a tap, deletes it by a swipe and brings it on screen by its pin. */
export const PlantRow = memo(({ listingId }: { listingId: string }) => {
  const plant = useShowPlant(listingId)
  return plant ? <Row key={listingId} plant={plant} /> : null
})

const Row = ({ plant }: { plant: LiveListingEvent }) => {
  const { listingId, title = '' } = plant
  const { edit, route, isOpen } = usePlantEditor()
  const form = editRoute(useOpenShow().liveId, listingId)
  const { isLoading } = useSelector(selectSubmission(form))
  const isEdited = isOpen && route?.[1].formId === listingId
  // What was typed is kept until it is saved.
  const hasFailed = useSelector(state => selectTyped(form)(state) !== undefined) && !isLoading && !isEdited
  const state = usePlantState(plant)
  const remove = useRemovePlant()
  const isFree = state === 'free' && !isLoading
  return (
    <SwipeToDeleteRow
      name={title}
      label={t('screen:listing:DeletePlantAreYouSure')}
      handleDeleteItem={() => remove(listingId)}
      disabled={isLoading || state === 'running' || state === 'ending'}
    >
      <View style={rowStyles.row}>
        <Tap disabled={!isFree} style={rowStyles.plant} onPress={() => edit(form)}>
          <PlantFacts plant={plant}>
            {isLoading ? (
              <RowNote text={t('screen:live:PlantSaving')} />
            ) : hasFailed ? (
              <RowNote isFailure text={t('screen:live:PlantNotChanged')} />
            ) : (
              isFree && <RowNote isLink text={t('screen:form:Edit')} />
            )}
          </PlantFacts>
        </Tap>
        {isLoading ? <ActivityIndicator color={COLORS.PRIMARY} /> : <PinButton plant={plant} />}
      </View>
    </SwipeToDeleteRow>
  )
}
