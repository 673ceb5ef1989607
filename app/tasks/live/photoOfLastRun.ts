import { now } from '../../device/clock'
import type { LocalFile } from '../../device/media/filePart'
import { askerOfLastRun, photosOfLastRun } from '../../device/media/photos'
import { enter, type Entered, enteredOf } from '../../domain/formValues.ts'
import { choicesOf, newPlant, withFirstPhoto } from '../../domain/live/plantForm.ts'
import { navigate, whenReady } from '../../navigation/service.ts'
import { unsentRestored } from '../../store/messages/unsent.ts'
import type { RootState } from '../../store/root.ts'
import type { FormRoute } from '../../store/submissions.ts'
import { formTyped, selectTyped, typedRead } from '../../store/typed.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { updateUser } from '../../store/users/user.ts'
import type { AppWatcher } from '../watcher.ts'

/** Whoever has named itself as `asker`, by the way to its screen. */
type Asker =
  | FormRoute
  | readonly ['Messenger', { readonly txId: string }]
  | readonly ['ProfileModal', { readonly userId: string }]

/** The photo may have come first. */
const begun = ([screen]: FormRoute): Entered =>
  screen === 'EditLiveSession' ? choicesOf({ ...newPlant, type: 'sell' }) : { values: {}, touched: [] }

function handOver(state: RootState, asker: Asker, [photo, ...more]: readonly [LocalFile, ...LocalFile[]]) {
  const userId = selectCurrentUserId(state)
  if (asker[0] === 'ProfileModal') return updateUser({}, photo, true)
  if (asker[0] === 'Messenger') {
    // Nobody has said yet that it shall go: it waits for that.
    const message = { id: `unsent-${now()}`, text: '', photos: [photo, ...more] }
    return unsentRestored({ [asker[1].txId]: { writerId: userId, draft: '', outbox: [message] } })
  }
  const typed = selectTyped(asker)(state) ?? begun(asker)
  const withPhoto =
    asker[0] === 'AddReview' ? enteredOf(enter({ stored: {}, ...typed }, 'photo', photo)) : withFirstPhoto(typed, photo)
  return formTyped(userId, asker, withPhoto)
}

/** The phone ended the app behind its camera: the photo comes to the form, the chat or the profile that it was taken for. */
export const photoOfLastRunWatcher: AppWatcher = ({ latest }) =>
  latest(typedRead, async task => {
    const userId = await task.waitForState(selectCurrentUserId)
    const key = await task.wait(askerOfLastRun())
    const asker = key ? (JSON.parse(key) as Asker) : undefined
    // The editor of listings takes its own.
    if (!asker || asker[0] === 'EditListingOnlyStep') return
    const [photo, ...more] = await task.wait(photosOfLastRun())
    const isOfAnother = asker[0] === 'ProfileModal' && asker[1].userId !== userId
    if (!photo || isOfAnother) return
    task.put(handOver(task.state(), asker, [photo, ...more]))
    whenReady(() => navigate(asker[0], asker[1]))
  })
