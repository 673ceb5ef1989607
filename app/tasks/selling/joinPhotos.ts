import type { QueryResult } from '../../api/query.ts'
import { photosOf } from '../../domain/photoSet.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { failureOf } from '../failureOf.ts'
import type { SentPhotos } from './sendPhotos.ts'
import type { Seen } from './writeListing.ts'

/** A form's photos with those that another device has added to the listing since the form found it. */
export async function joinPhotos(
  task: Task,
  { formId, knownPhotos }: ListingWrite,
  images: readonly string[],
  look: () => Promise<QueryResult<Seen>>,
): Promise<SentPhotos> {
  if (!knownPhotos) return { images }
  const seen = await look()
  if (!seen.ok) return { error: failureOf(task, seen) }
  const sent = Object.values(task.state().listingProgress[formId]?.photos ?? {})
  const known = new Set([...knownPhotos, ...images, ...sent])
  const { selectedPhotos: present } = photosOf(seen.transformed.listing?.images)
  return { images: [...images, ...present.filter(id => !known.has(id))] }
}
