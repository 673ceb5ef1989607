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

type Photos = Pick<ListingWrite, 'formId' | 'imagesData' | 'primaryImageIndex'>
export interface SentPhotos {
  /** The ids of all; none where the listing's photos stay as they are. */
  readonly images?: readonly string[]
  readonly error?: StoredError
}

/** Sellers count them as the form shows them. */
const wrongPhoto = (reason: 'PhotoLost' | 'PhotoRefused', place: number): StoredError => ({
  type: 'system',
  status: 409,
  message: t(`screen:listing:${reason}`, { place }),
})

/** Sends new photos, all at once, and none that an earlier try of the same form has sent: gives the ids of all. */
export async function sendPhotos(
  task: Task,
  { client, tokenStore }: Services,
  { formId, imagesData, primaryImageIndex = 0 }: Photos,
): Promise<SentPhotos> {
  if (!imagesData) return {}
  const { selectedPhotos, photosToAdd } = imagesData
  const sent = () => task.state().listingProgress[formId]?.photos ?? {}
  const unsent = photosToAdd.filter(({ uri }) => !sent()[uri])
  // An upload takes the session as it is stored.
  if (unsent.length > 0) await task.run(renewSession(client))
  const outcomes = await task.wait(
    Promise.allSettled(
      unsent.map(async photo => {
        const id = await uploadImageOnline(tokenStore, photo)
        task.put(listingProgressed(formId, { photos: { [photo.uri]: id! } }))
      }),
    ),
  )
  for (const [index, outcome] of outcomes.entries()) {
    if (outcome.status === 'fulfilled') continue
    const { status = 0 } = outcome.reason as Partial<UploadFailed>
    const photo = unsent[index]!
    const place = selectedPhotos.length + photosToAdd.indexOf(photo) + 1
    if (!status && !(await task.wait(isThere(photo.uri)))) return { error: wrongPhoto('PhotoLost', place) }
    return { error: isFinalRefusal(status) ? wrongPhoto('PhotoRefused', place) : failureOf(task, { status }) }
  }
  const images = [...selectedPhotos, ...photosToAdd.map(({ uri }) => sent()[uri]!)]
  const [primary] = images.splice(Math.max(0, primaryImageIndex), 1)
  return { images: primary ? [primary, ...images] : images }
}
