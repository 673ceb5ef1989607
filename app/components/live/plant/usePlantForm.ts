import type { Entered } from '../../../domain/formValues.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { changesOfPlant } from '../../../domain/live/nextRecord.ts'
import { enteredPlant, livePlantOf, newPlant } from '../../../domain/live/plantForm.ts'
import { getLiveListingValues } from '../../../domain/live/plantValues.ts'
import { type ImagesData, idsOf } from '../../../domain/photoSet.ts'
import { lastShipFrom } from '../../../domain/selling/shipFrom.ts'
import { useSelector } from '../../../store/hooks.ts'
import { publishLiveListing, updateLiveListing } from '../../../store/live/listings.ts'
import type { PlantRoute } from '../../../store/live/plantForms.ts'
import { useKeptForm } from '../../ui/form/useKeptForm.ts'
import { useSave } from '../../ui/form/useSave.ts'
import { plantRules } from './plantRules.ts'

interface Options {
  /** Of this plant: whoever presses again after a failure goes on with it. */
  route: PlantRoute
  /** The plant that is edited; without it, a new one. */
  plant?: LiveListingEvent
  /** With what a new one begins. */
  begun?: Entered
  /** Its photo, where no field of the form has it. */
  images?: ImagesData
  onSaved?: () => void
}

/** Adds a plant to a show, or changes one. What becomes of that is told to the show by `useNewPlants`. */
export function usePlantForm({ route, plant, begun, images = newPlant.images, onSaved }: Options) {
  const [, { liveId, formId }] = route
  const user = useSelector(({ entities }) => entities.myUser)
  const photos = useSelector(({ entities }) => plant && entities.listings[plant.listingId]?.images)
  const form = useKeptForm(route, {
    schema: plantRules,
    initial: plant ? enteredPlant(plant, photos) : { ...newPlant, images },
    begun,
    live: true,
  })
  const { send, isLoading, error } = useSave(route, form.changes, onSaved)

  const { values, stored } = form
  // What was typed over another number would bring back what is sold by now: the present one shows.
  if ((values.foundQuantity ?? stored.quantity) !== stored.quantity) {
    form.resetField('quantity')
    form.resetField('foundQuantity')
  }
  const now = livePlantOf(liveId, values)
  const add = (isPinned: boolean) => {
    // The number of an auction's plants is not shown.
    const quantity = now.type === 'auction' ? 1 : now.quantity
    const written = getLiveListingValues({ ...now, quantity, address: lastShipFrom(user) })
    send(publishLiveListing(liveId, { formId, isPinned, values: written, imagesData: values.images }, route))
  }
  const edit = ({ listingId }: LiveListingEvent) => {
    const found = livePlantOf(liveId, stored)
    const write = {
      formId,
      edit: changesOfPlant(found, now),
      values: getLiveListingValues(now),
      knownValues: getLiveListingValues(found),
      ...(values.images !== stored.images && { imagesData: values.images, knownPhotos: idsOf(photos) }),
    }
    send(updateLiveListing(liveId, listingId, write, route))
  }
  return {
    form,
    isLoading,
    error,
    add: (isPinned = false) => form.submit(() => add(isPinned)),
    edit: form.submit(() => plant && edit(plant)),
  }
}
