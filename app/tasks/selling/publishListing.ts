import type { ListingWrite } from '../../domain/selling/listingWrite.ts'
import type { Task } from '../../store/runner.ts'
import { noPayoutAccount } from '../../store/selling/listingWrites.ts'
import { failureOf } from '../failureOf.ts'
import type { Services } from '../watcher.ts'
import type { Place } from './findPlace.ts'
import { placeListing } from './placeListing.ts'
import { readSeller } from './readSeller.ts'
import type { Written } from './writeListing.ts'

/** Publishes what a form holds, once: a try after a failure goes on where that one ended. */
export async function publishListing(
  task: Task,
  services: Services,
  write: ListingWrite,
  place: Partial<Omit<Place, 'isDraft'>> = {},
): Promise<Written> {
  const { me, failure } = await readSeller(task, services.client)
  if (failure) return { error: failureOf(task, failure) }
  return me.stripeConnected ? placeListing(task, services, write, place) : { error: noPayoutAccount }
}
