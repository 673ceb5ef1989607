import type { QueryConfig, QueryResult } from '../../api/query.ts'
import type { ListingFields } from '../../api/selling/listingWrites.ts'
import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import { photosOf } from '../../domain/photoSet.ts'
import type { ListingData } from '../../domain/records/listingData.ts'
import { canPayWithKlarna } from '../../domain/selling/klarna.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import { doOnce } from '../doOnce.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import { readSeller } from './readSeller.ts'
import { sendPhotos, type SentPhotos } from './sendPhotos.ts'

/** A listing, as far as there is one. */
export interface Seen {
  readonly listing?: ListingNews
}
interface Way {
  /** The listing then carries this time: so it tells whether a write without an answer got there. */
  readonly savedAt: number
  readonly type?: ListingData['type']
  readonly send: (fields: ListingFields) => QueryConfig<Seen>
  readonly look: () => Promise<QueryResult<Seen>>
}

export type Written = { readonly listingId: string } | { readonly error: StoredError }

/** A form's photos with those that another device has added to the listing since the form found it. */
async function joinPhotos(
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

/** Writes the photos and the values of a listing, once. */
export async function writeListing(
  task: Task,
  services: Services,
  write: ListingWrite,
  { savedAt, type, send, look }: Way,
): Promise<Written> {
  const sent = await sendPhotos(task, services, write)
  const { images, error } = sent.images ? await joinPhotos(task, write, sent.images, look) : sent
  if (error) return { error }
  const { price, publicData, privateData } = write.values
  const klarna = price && canPayWithKlarna((await readSeller(task, services.client)).me, price, type)
  const fields = {
    ...write.values,
    images,
    publicData: { ...publicData, ...(klarna !== undefined && { canPayWithKlarna: klarna }) },
    privateData: { ...privateData, savedAt },
  }
  const answer = await doOnce<Seen, Seen>(
    {},
    ({ listing }) => listing?.privateData?.savedAt === savedAt,
    () => task.run(send(fields)),
    look,
  )
  return answer.ok ? { listingId: answer.transformed.listing!._id } : { error: failureOf(task, answer) }
}
