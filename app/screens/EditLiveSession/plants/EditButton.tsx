import type { PlantFormState } from '../../../components/live/plant/PlantShipping.tsx'
import { usePlantState } from '../../../components/live/store/usePlantState.ts'
import { Button } from '../../../components/ui/Button.tsx'
import { ErrorBanner } from '../../../components/ui/ErrorBanner.tsx'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'
import { usePlantEditor } from './PlantEditorProvider.tsx'

interface Props {
  plant: LiveListingEvent
  form: PlantFormState
  save: () => void
}

/** Saves an edit, unless the plant was sold or put up for auction while it was made. */
export const EditButton = ({ plant, form, save }: Props) => {
  const { close, leave } = usePlantEditor()
  const state = usePlantState(plant)
  const send = () => {
    if (!form.isChanged) return close()
    save()
    leave(form.values)
  }
  return (
    <>
      {state !== 'free' && (
        <ErrorBanner slim text={t(state === 'soldOut' ? 'screen:live:SoldOut' : 'screen:live:AuctionCantStart')} />
      )}
      <Button title={t('screen:form:Edit')} height={48} disabled={!form.isValid || state !== 'free'} onPress={send} />
    </>
  )
}
