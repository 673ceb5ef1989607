import { askerOfLastRun, photosOfLastRun } from '../../device/media/photos'
import type { Entered } from '../../domain/formValues.ts'
import { choicesOf, newPlant, withFirstPhoto } from '../../domain/live/plantForm.ts'
import { navigate, whenReady } from '../../navigation/service.ts'
import type { FormRoute } from '../../store/submissions.ts'
import { formTyped, selectTyped, typedRead } from '../../store/typed.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import type { AppWatcher } from '../watcher.ts'

/** The photo may have come first. */
const begun = ([screen]: FormRoute): Entered =>
  screen === 'ScheduleNewLive' ? { values: {}, touched: [] } : choicesOf({ ...newPlant, type: 'sell' })

/** The phone ended the app behind its camera: the photo comes to the show or the plant that its host had taken it for. */
export const photoOfLastRunWatcher: AppWatcher = ({ latest }) =>
  latest(typedRead, async task => {
    const userId = await task.waitForState(selectCurrentUserId)
    const asker = await task.wait(askerOfLastRun())
    const form = asker ? (JSON.parse(asker) as FormRoute) : undefined
    // The editor of listings takes its own.
    if (!form || form[0] === 'EditListingOnlyStep') return
    const [photo] = await task.wait(photosOfLastRun())
    if (!photo) return
    task.put(formTyped(userId, form, withFirstPhoto(selectTyped(form)(task.state()) ?? begun(form), photo)))
    whenReady(() => navigate(...form))
  })
