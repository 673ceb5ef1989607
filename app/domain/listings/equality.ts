import equal from 'fast-deep-equal'
import type { ListingImage } from '../records/records.ts'
import type { ListingAuthorInfo } from './listingAuthor.ts'

// With these a screen keeps what it shows: they are true when drawing again would change nothing.

/** Order does not count, so a list that can be sorted anew needs another test. An empty list always counts as new. */
export function listingsEqual<T extends { readonly _id: string }>(shown: readonly T[] = [], next: readonly T[] = []) {
  if (next.length === 0 || shown.length > next.length) return false
  // This runs at every change of the store, and mostly each record is still the same object in the same place.
  let known: Map<string, T> | undefined
  const shownAs = (id: string) => (known ??= new Map(shown.map(record => [record._id, record]))).get(id)
  return next.every((record, place) => record === shown[place] || equal(shownAs(record._id), record))
}

export const equalAuthorInfo: (shown: ListingAuthorInfo, next: ListingAuthorInfo) => boolean = equal

/** Photos that come from the search service have only an address. */
const nameOf = ({ imageId, url }: ListingImage) => imageId ?? url

export const equalImages = (shown: readonly ListingImage[], next: readonly ListingImage[]) =>
  equal(shown.map(nameOf), next.map(nameOf))
