import { renewSession } from '../../api/renewSession.ts'
import type { UploadFailed } from '../../api/sendFile.ts'
import { uploadImageOnline } from '../../api/upload.ts'
import { isThere } from '../../device/media/filePart'
import { isFinalRefusal } from '../../domain/errors.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import { t } from '../../i18n/t.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'

/** Sellers count them as the form shows them. */
const wrongPhoto = (reason: 'PhotoLost' | 'PhotoRefused', place: number): StoredError => ({
  type: 'system',
  status: 409,
  message: t(`screen:listing:${reason}`, { place }),
})

/** Sends new photos, all at once, and none that an earlier try of the same form has sent. Tells why one was not taken. */
export async function sendPhotos(
  task: Task,
  { client, tokenStore }: Services,
  { formId, imagesData }: Pick<ListingWrite, 'formId' | 'imagesData'>,
): Promise<StoredError | undefined> {
  if (!imagesData) return undefined
  const { selectedPhotos, photosToAdd } = imagesData
  const sent = new Set(Object.values(task.state().listingProgress[formId]?.photos ?? {}).map(({ uri }) => uri))
  const unsent = photosToAdd.filter(({ uri }) => !sent.has(uri))
  // An upload takes the session as it is stored.
  if (unsent.length > 0) await task.run(renewSession(client))
  const outcomes = await task.wait(
    Promise.allSettled(
      unsent.map(async photo => {
        const id = await uploadImageOnline(tokenStore, photo)
        task.put(listingProgressed(formId, { photos: { [id!]: photo } }))
      }),
    ),
  )
  for (const [index, outcome] of outcomes.entries()) {
    if (outcome.status === 'fulfilled') continue
    const { status = 0 } = outcome.reason as Partial<UploadFailed>
    const photo = unsent[index]!
    const place = selectedPhotos.length + photosToAdd.indexOf(photo) + 1
    if (!status && !(await task.wait(isThere(photo.uri)))) return wrongPhoto('PhotoLost', place)
    return isFinalRefusal(status) ? wrongPhoto('PhotoRefused', place) : failureOf(task, { status })
  }
  return undefined
}
