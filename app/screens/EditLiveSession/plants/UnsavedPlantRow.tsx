import { memo } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { PlantFacts } from '../../../components/live/store/PlantFacts.tsx'
import { rowStyles } from '../../../components/live/store/StoreRow.tsx'
import { SwipeToDeleteRow } from '../../../components/selling/SwipeToDeleteRow.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import type { Entered } from '../../../domain/formValues.ts'
import { type PlantFormValues, plantOfForm } from '../../../domain/live/plantForm.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import type { PlantRoute } from '../../../store/live/plantForms.ts'
import { giveUpListing } from '../../../store/selling/listingWrites.ts'
import { selectSubmission } from '../../../store/submissions.ts'
import { formTyped, selectTyped } from '../../../store/typed.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { usePlantEditor } from './PlantEditorProvider.tsx'
import { RowNote } from './RowNote.tsx'

const { COLORS } = materialTheme

/** A plant that is being published, or waits for its host to go on with it. */
export const UnsavedPlantRow = memo(({ form }: { form: PlantRoute }) => {
  const entered = useSelector(selectTyped(form))
  return entered ? <Row form={form} entered={entered} /> : null
})

const Row = ({ form, entered }: { form: PlantRoute; entered: Entered }) => {
  const [, { liveId, formId }] = form
  const { goOn } = usePlantEditor()
  const myId = useSelector(selectCurrentUserId)
  const dispatch = useDispatch()
  const { isLoading, error } = useSelector(selectSubmission(form))
  const plant = plantOfForm(liveId, formId, entered)
  const { images } = entered.values as Partial<PlantFormValues>
  const title = plant.title || t('screen:live:AddPlantTitle')
  const giveUp = () => {
    dispatch(formTyped(myId, form))
    dispatch(giveUpListing(formId))
  }
  return (
    <SwipeToDeleteRow
      name={title}
      label={t('screen:listing:DeletePlantAreYouSure')}
      handleDeleteItem={giveUp}
      disabled={isLoading}
    >
      <View style={rowStyles.row} aria-busy={isLoading}>
        <Tap disabled={isLoading} style={rowStyles.plant} onPress={() => goOn(form)}>
          <PlantFacts plant={{ ...plant, title }} photo={images?.photosToAdd[0]?.uri}>
            {isLoading ? (
              <RowNote text={t('screen:live:PlantSaving')} />
            ) : error ? (
              <RowNote isFailure text={t('screen:live:PlantNotPublished')} />
            ) : (
              <RowNote isLink text={t('screen:live:PlantUnsent')} />
            )}
          </PlantFacts>
        </Tap>
        {isLoading && <ActivityIndicator color={COLORS.PRIMARY} style={styles.wait} />}
      </View>
    </SwipeToDeleteRow>
  )
}

const styles = StyleSheet.create({ wait: { width: 44 } })
