import { fetchOwnListing } from '../../api/listings/listing.ts'
import { findOwnListings } from '../../api/selling/listingWrites.ts'
import { isNilOrEmpty } from '../../domain/empty.ts'
import { type Entered, enteredOf, follow } from '../../domain/formValues.ts'
import { changesOfPlant } from '../../domain/live/nextRecord.ts'
import { enteredPlant, livePlantOf, newPlant, type PlantFormValues } from '../../domain/live/plantForm.ts'
import { plantRecordOf } from '../../domain/live/plantRecord.ts'
import type { Listing } from '../../domain/records/records.ts'
import { editRoute, selectUnsavedPlants } from '../../store/live/plantForms.ts'
import type { Task } from '../../store/runner.ts'
import { type FormRoute, selectSubmission } from '../../store/submissions.ts'
import { formTyped, selectTyped } from '../../store/typed.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { madeBy } from '../selling/findOurs.ts'
import type { Services } from '../watcher.ts'

/** What a form says otherwise than its plant by now. Its number is left out: some may be sold since. */
function changesIn(entered: Entered, { images, ...listing }: Listing): Entered | undefined {
  const names = ['type', 'label', 'amount', 'auctionTimer', 'shippingSize'] as const
  const form = { ...entered, stored: newPlant, values: entered.values as PlantFormValues }
  const left = enteredOf(form, images?.length ? names : [...names, 'images'])
  const stored = enteredPlant(plantRecordOf(listing), images)
  const { values } = follow(left, stored)
  const { liveId = '' } = listing.publicData
  const isSame = isNilOrEmpty(changesOfPlant(livePlantOf(liveId, stored), livePlantOf(liveId, values)))
  return isSame && values.images.photosToAdd.length === 0 ? undefined : left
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
    const { ok } = await task.run(fetchOwnListing(client, found._id))
    // Its host may have pressed again meanwhile.
    if (ok && !selectSubmission(form)(task.state()).isLoading) leaveAsEdit(task, form, liveId, found._id)
  }
}
