import { fetchOwnListing } from '../../api/listings/listing.ts'
import { findOwnListings } from '../../api/selling/listingWrites.ts'
import { isNilOrEmpty } from '../../domain/empty.ts'
import { type Entered, enteredOf, follow } from '../../domain/formValues.ts'
import { changesOfPlant } from '../../domain/live/nextRecord.ts'
import { enteredPlant, livePlantOf, newPlant, type PlantFormValues } from '../../domain/live/plantForm.ts'
import { plantRecordOf } from '../../domain/live/plantRecord.ts'
import type { Listing } from '../../domain/records/records.ts'
import { addPlantPhoto } from '../../store/live/listings.ts'
import { editRoute, selectUnsavedPlants } from '../../store/live/plantForms.ts'
import type { Task } from '../../store/runner.ts'
import { type FormRoute, selectSubmission } from '../../store/submissions.ts'
import { formTyped, selectTyped } from '../../store/typed.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { madeBy } from '../selling/findOurs.ts'
import type { Services } from '../watcher.ts'

/** What a form says otherwise than its plant by now. Its number is left out, as some may be sold since. */
function changesIn({ values, touched }: Entered, listing: Listing): Entered | undefined {
  const form = { stored: newPlant, values: values as PlantFormValues, touched }
  const left = enteredOf(form, ['type', 'label', 'amount', 'auctionTimer', 'shippingSize'])
  const stored = enteredPlant(plantRecordOf(listing))
  const changes = changesOfPlant(livePlantOf('', stored), livePlantOf('', follow(left, stored).values))
  return isNilOrEmpty(changes) ? undefined : left
}

/** The plant of a new form is for sale already. What was typed since is an edit of it, which waits in its row. */
export function leaveAsEdit(task: Task, form: FormRoute, liveId: string, listingId: string) {
  const listing = task.state().entities.listings[listingId]
  const entered = selectTyped(form)(task.state())
  if (!listing || !entered) return
  const userId = selectCurrentUserId(task.state())
  const changes = changesIn(entered, listing)
  if (changes) task.put(formTyped(userId, editRoute(liveId, listingId), changes))
  task.put(formTyped(userId, form))
}

/**
 * The app may have ended before it heard that a plant was published, or the answer was lost. Its host would see it twice
 * then, as a plant of the show and as one that is not added yet.
 */
export async function settleLeftPlants(task: Task, { client }: Services, liveId: string) {
  const findLeft = () =>
    (['LiveSession', 'EditLiveSession'] as const)
      .flatMap(screen => selectUnsavedPlants(liveId, screen)(task.state()))
      .filter(form => !selectSubmission(form)(task.state()).isLoading)
  if (findLeft().length === 0) return
  const { transformed: published = [] } = await task.run(findOwnListings(client, ({ state }) => state === 'published'))
  for (const form of findLeft()) {
    const found = published.find(madeBy(form[1].formId))
    if (!found) continue
    const { ok, transformed } = await task.run(fetchOwnListing(client, found._id))
    // Its host may have pressed again meanwhile.
    if (!ok || selectSubmission(form)(task.state()).isLoading) continue
    const { images: imagesData } = (selectTyped(form)(task.state())?.values ?? {}) as Partial<PlantFormValues>
    leaveAsEdit(task, form, liveId, found._id)
    if (imagesData?.photosToAdd.length && !transformed.listing.images?.length)
      task.put(addPlantPhoto(liveId, found._id, { formId: form[1].formId, imagesData }))
  }
}
