import { createDraft } from '../../api/selling/listingWrites.ts'
import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import { findOurs, type IsOurs, readOurs } from './findOurs.ts'
import { setStock } from './setStock.ts'
import { writeListing, type Written } from './writeListing.ts'

/** Makes a draft with its photos and its stock, and no twin of it. */
export async function makeDraft(
  task: Task,
  services: Services,
  { stockUpdate, ...write }: ListingWrite,
  savedAt: number,
  isOurs: IsOurs,
): Promise<Written> {
  const { client } = services
  const made = await writeListing(task, services, write, {
    savedAt,
    type: write.values.publicData?.type,
    send: fields => createDraft(client, write.formId, fields),
    look: () => readOurs(task, client, isOurs),
  })
  if ('error' in made) return made
  const stockOf = (id: string) => stockUpdate && setStock(task, services, id, { ...stockUpdate, oldTotal: null })
  const ownId = made.listingId
  const [kept, refusal] = await task.wait(Promise.all([findOurs(task, client, isOurs), stockOf(ownId)]))
  if (!kept.ok) return { error: failureOf(task, kept) }
  const listingId = kept.transformed.listing?._id ?? ownId
  const error = listingId === ownId ? refusal : await stockOf(listingId)
  return error ? { error } : { listingId }
}
