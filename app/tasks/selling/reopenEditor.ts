import { photosOfLastRun } from '../../device/media/photos'
import { enter, type FormValues } from '../../domain/formValues.ts'
import { mostPhotos, withPhotos } from '../../domain/photoSet.ts'
import type { ListingFormValues } from '../../domain/selling/listingForm.ts'
import { navigate, whenReady } from '../../navigation/service.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { authSucceeded } from '../../store/session.ts'
import { formTyped, selectLeftForms, typedRestored } from '../../store/typed.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import type { AppWatcher } from '../watcher.ts'

/**
 * The phone ended the app while a seller was away from the editor, perhaps at the camera that it had opened: the form
 * opens again, with the photo.
 */
export const reopenEditorWatcher: AppWatcher = ({ latest }) =>
  latest([authSucceeded, typedRestored], async task => {
    const userId = await task.waitForState(selectCurrentUserId)
    const [left] = selectLeftForms('EditListingOnlyStep')(task.state())
    const formId = left?.form[1]?.formId
    if (!left || typeof formId !== 'string') return
    const entry = left.entered as FormValues<ListingFormValues>
    const photos = await task.wait(photosOfLastRun())
    const images = withPhotos(entry.values.images, photos, mostPhotos)
    task.put(listingProgressed(formId, { entry: photos.length > 0 ? enter(entry, 'images', images) : entry }))
    task.put(formTyped(userId, left.form))
    whenReady(() => navigate(...left.form))
  })
