import type { QueryConfig, QueryResult } from '../../api/query.ts'
import type { ListingFields } from '../../api/selling/listingWrites.ts'
import { now } from '../../device/clock'
import { isRefusal } from '../../domain/errors.ts'
import type { ListingNews } from '../../domain/listings/mergeListings.ts'
import type { Money } from '../../domain/money.ts'
import type { ListingData } from '../../domain/records/listingData.ts'
import { canPayWithKlarna } from '../../domain/selling/klarna.ts'
import type { ListingValues } from '../../domain/selling/listingValues.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import { listingProgressed } from '../../store/selling/listingProgress.ts'
import { doOnce } from '../doOnce.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import { readSeller } from './readSeller.ts'

/** A listing, as far as there is one. */
export interface Seen {
  readonly listing?: ListingNews
}
interface Write {
  readonly formId: string
  /** What its seller has changed. */
  readonly values: ListingValues
  /** Ids of its photos, in order, if they change. */
  readonly images?: readonly string[]
  /** What the app adds to what everybody may know of it. */
  readonly flags: ListingData
  /** What decides whether buyers can pay in four parts: never in a show. Without a price that stays as it is. */
  readonly offer: { readonly price?: Money } & Pick<ListingData, 'type' | 'isLiveListing'>
  readonly send: (fields: ListingFields) => QueryConfig<Seen>
  readonly look: () => Promise<QueryResult<Seen>>
}

export type Written =
  | {
      readonly listingId: string
      /** An earlier run of the app has published it: what was typed since then is not there. */
      readonly isOfEarlierRun?: boolean
    }
  | { readonly error: StoredError }

/** Writes the fields of a listing, once: it carries the time of the write, and so tells whether one without an answer got there. */
export async function writeListing(
  task: Task,
  { client }: Services,
  { formId, values, images, flags, offer, send, look }: Write,
): Promise<Written> {
  const { attempts } = task.state().listingProgress[formId] ?? {}
  const savedAt = now()
  task.put(listingProgressed(formId, { attempts: { ...attempts, [savedAt]: values } }))
  const { price, publicData, privateData, primaryPhoto: _primaryPhoto, ...others } = values
  const klarna =
    offer.price &&
    !offer.isLiveListing &&
    canPayWithKlarna((await readSeller(task, client)).me, offer.price, offer.type)
  const fields = {
    ...others,
    price,
    images,
    publicData: { ...flags, ...publicData, ...(klarna !== undefined && { canPayWithKlarna: klarna }) },
    privateData: { ...privateData, savedAt },
  }
  const answer = await doOnce<Seen, Seen>(
    {},
    ({ listing }) => listing?.privateData?.savedAt === savedAt,
    () => task.run(send(fields)),
    look,
  )
  if (answer.ok) task.put(listingProgressed(formId, { attempts: { [savedAt]: {} } }))
  else if (isRefusal(answer.status)) task.put(listingProgressed(formId, { attempts }))
  return answer.ok ? { listingId: answer.transformed.listing!._id } : { error: failureOf(task, answer) }
}
