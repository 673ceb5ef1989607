import { nanoid } from '@reduxjs/toolkit'
import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { ListingsProvider, useListings } from '../../../components/live/channel/ListingsProvider.tsx'
import { SupabaseAdminProvider } from '../../../components/live/channel/SupabaseProvider.tsx'
import { useSpeaker } from '../../../components/live/channel/useSpeaker.ts'
import { PlantForm } from '../../../components/live/plant/PlantForm.tsx'
import { usePlantForm } from '../../../components/live/plant/usePlantForm.ts'
import { usePlantState } from '../../../components/live/store/usePlantState.ts'
import { Button } from '../../../components/ui/Button.tsx'
import { ListingPhotosField } from '../../../components/ui/photos/ListingPhotosField.tsx'
import { SaveFailed } from '../../../components/ui/SaveFailed.tsx'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { useSelector } from '../../../store/hooks.ts'
import { closeLiveListing } from '../../../store/live/listings.ts'

/** The plants of a show as its host prepares it. */
export const ShowPlants = ({ liveId }: { liveId: string }) => (
  <SupabaseAdminProvider key={liveId} liveId={liveId} myUserId={useSpeaker().userId}>
    <ListingsProvider>
      <Plants liveId={liveId} />
    </ListingsProvider>
  </SupabaseAdminProvider>
)

const Plants = ({ liveId }: { liveId: string }) => {
  const { listings } = useListings()
  const [editedId, setEditedId] = useState<string>()
  return listings.map(plant => {
    const { listingId, title } = plant
    return listingId === editedId ? (
      <Editor key={listingId} liveId={liveId} plant={plant} onSaved={() => setEditedId(undefined)} />
    ) : (
      <Button key={listingId} secondary height={48} title={`Edit ${title}`} onPress={() => setEditedId(listingId)} />
    )
  })
}

interface EditorProps {
  liveId: string
  plant: LiveListingEvent
  onSaved: () => void
}

const Editor = ({ liveId, plant, onSaved }: EditorProps) => {
  const { listingId } = plant
  const dispatch = useDispatch()
  const [formId] = useState(nanoid)
  const photos = useSelector(({ entities }) => entities.listings[listingId]?.images)
  const isFree = usePlantState(plant) === 'free'
  const { form, edit, isLoading, error } = usePlantForm({ liveId, formId, plant, screen: 'EditLiveSession', onSaved })
  return (
    <>
      <PlantForm
        form={form}
        photo={<ListingPhotosField {...form.value('images')} images={photos} numberOfImages={1} />}
      />
      <SaveFailed error={error} />
      <Button title="Save" height={48} disabled={!isFree} loading={isLoading} onPress={edit} />
      <Button
        secondary
        title="Take it out of the show"
        height={48}
        onPress={() => dispatch(closeLiveListing(liveId, listingId))}
      />
    </>
  )
}
