import { fetchPlantsBeside } from '../../api/listings/listings.ts'
import { storableError } from '../../domain/errors.ts'
import type { Data } from '../../domain/records/records.ts'
import {
  fetchSimilarListings,
  type Kind,
  similarListingsFailed,
  similarListingsLoaded,
} from '../../store/discovery/foundListings.ts'
import type { Task } from '../../store/runner.ts'
import type { AppWatcher, Services } from '../watcher.ts'

const numberOfSimilar = 6

/** From the most alike to any plant at all. Anthuriums are bred from two species, and their names tell nothing. */
function levelsOf({ genus, species, parentSpeciesA, parentSpeciesB }: Kind): Data[] {
  if (!genus) return [{}]
  const pub_genus = genus
  const isHybrid = genus.toLowerCase() === 'anthurium'
  const alike = isHybrid
    ? { pub_parentSpeciesA: parentSpeciesA, pub_parentSpeciesB: parentSpeciesB }
    : { pub_species: species }
  return [{ pub_genus, ...alike }, { pub_genus }, {}]
}

/** A read that failed ends the search. */
async function findSimilar(task: Task, { client }: Services, { listingId, ...kind }: { listingId: string } & Kind) {
  const found = new Set<string>()
  for (const level of levelsOf(kind)) {
    const answer = await task.run(fetchPlantsBeside(client, listingId, level))
    if (!answer.ok) return { error: storableError(answer) }
    for (const id of answer.transformed.listingsIds) found.add(id)
    if (found.size > numberOfSimilar) break
  }
  return { ids: [...found].slice(0, numberOfSimilar) }
}

export const similarListingsWatcher: AppWatcher = ({ lasting }, services) => {
  /** By the listing: pages lie on each other, and none ends what another waits for. */
  const newest = new Map<string, object>()
  lasting.every(
    fetchSimilarListings,
    async (task, { payload }) => {
      const { listingId } = payload
      newest.set(listingId, payload)
      const { ids, error } = await findSimilar(task, services, payload)
      if (newest.get(listingId) !== payload) return
      task.put(ids ? similarListingsLoaded(listingId, ids) : similarListingsFailed(listingId, error))
    },
    (error, { payload }) => similarListingsFailed(payload.listingId, storableError(error)),
  )
}
