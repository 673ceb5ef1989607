import { askerOfLastRun, photosOfLastRun } from '../../device/media/photos'
import { enter } from '../../domain/formValues.ts'
import { mostPhotos, withPhotos } from '../../domain/photoSet.ts'
import { navigate, whenReady } from '../../navigation/service.ts'
import { type KeptListing, listingProgressed } from '../../store/selling/listingProgress.ts'
import { listingCreated, listingUpdated } from '../../store/selling/listingWrites.ts'
import { authSucceeded } from '../../store/session.ts'
import { keyOf } from '../../store/submissions.ts'
import { formTyped, selectLeftForms, typedRestored } from '../../store/typed.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import type { AppWatcher } from '../watcher.ts'

/**
 * The phone ended the app while a seller was away from the editor, perhaps at the camera that it had opened: the form
 * opens again, with the photo.
 */
export const reopenEditorWatcher: AppWatcher = ({ latest, every }) => {
  latest([authSucceeded, typedRestored], async task => {
    const userId = await task.waitForState(selectCurrentUserId)
    const [left] = selectLeftForms('EditListingOnlyStep')(task.state())
    const formId = left?.form[1]?.formId
    if (!left || typeof formId !== 'string') return
    const { progress, ...entry } = left.entered as KeptListing
    // They may be for a chat that lay over it.
    const isAsker = (await task.wait(askerOfLastRun())) === keyOf(left.form)
    const photos = isAsker ? await task.wait(photosOfLastRun()) : []
    task.put(formTyped(userId, left.form))
    const hasOnlyLooked = photos.length === 0 && entry.touched.length === 0 && !progress
    if (hasOnlyLooked) return
    const images = withPhotos(entry.values.images, photos, mostPhotos)
    task.put(
      listingProgressed(formId, { ...progress, entry: photos.length > 0 ? enter(entry, 'images', images) : entry }),
    )
    whenReady(() => navigate(...left.form))
  })

  // Its seller may still be away.
  every([listingCreated, listingUpdated], (task, { request: { form } }) => {
    if (form) task.put(formTyped(selectCurrentUserId(task.state()), form))
  })
}
