import { StyleSheet, View } from 'react-native'
import { PlantForm } from '../../../components/live/plant/PlantForm.tsx'
import { usePlantForm } from '../../../components/live/plant/usePlantForm.ts'
import { SellerReceives } from '../../../components/selling/SellerReceives.tsx'
import { useOutcome } from '../../../components/ui/form/useOutcome.ts'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { ListingPhotosField } from '../../../components/ui/photos/ListingPhotosField.tsx'
import { ErrorBanner } from '../../../components/ui/ErrorBanner.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { KeyboardScroll } from '../../../device/input/KeyboardScroll'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import type { PlantFormValues } from '../../../domain/live/plantForm.ts'
import { liveSellerNet } from '../../../domain/live/sellerNet.ts'
import { readDollars } from '../../../domain/money.ts'
import { label, t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import type { PlantRoute } from '../../../store/live/plantForms.ts'
import { selectFees } from '../../../store/listings/listingSelectors.ts'
import { keyOf, selectSubmission } from '../../../store/submissions.ts'
import { AddButtons } from './AddButtons.tsx'
import { EditButton } from './EditButton.tsx'

interface Props {
  route: PlantRoute
  /** The one that is edited. */
  plant?: LiveListingEvent
}

/** The form for one plant, and the ways to save it. */
export const PlantEditor = ({ route, plant }: Props) => {
  const photos = useSelector(({ entities }) => plant && entities.listings[plant.listingId]?.images)
  const { form, add, edit } = usePlantForm({ route, plant })
  const { values } = form
  // The row has said that the last try failed, but not what is to be mended.
  const error = useOutcome(useSelector(selectSubmission(route)).error, form.changes)
  const bottom = useBottomRoom()
  return (
    <>
      <KeyboardScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        <PlantForm
          form={form}
          autoFocus={!plant && !values.label}
          photo={
            <ListingPhotosField
              {...form.value('images')}
              images={photos}
              numberOfImages={1}
              tile={tile}
              asker={keyOf(route)}
            />
          }
          belowPrice={values.type === 'sell' && <HostReceives typed={values.amount} />}
        />
      </KeyboardScroll>
      <View style={[styles.foot, bottom]}>
        {error?.type === 'system' && <ErrorBanner slim text={label(error.message)} />}
        {plant ? <EditButton plant={plant} form={form} save={edit} /> : <AddButtons form={form} save={add()} />}
      </View>
    </>
  )
}

/** What a sale brings. */
const HostReceives = ({ typed }: { typed: PlantFormValues['amount'] }) => {
  const fees = useSelector(selectFees)
  const price = readDollars(typed) * 100
  return <SellerReceives net={fees && price > 0 ? liveSellerNet(price, fees) : undefined} />
}

const tile = { width: 100, height: 140, text: t('screen:listing:AddPhoto') }
const styles = StyleSheet.create({
  fields: { paddingHorizontal: BASE },
  foot: { paddingHorizontal: BASE, paddingTop: BASE / 2 },
})
