import equal from 'fast-deep-equal'
import type { ListingAuthorInfo } from './listingAuthor.ts'
import type { ListingImage } from './records.ts'

// With these a screen keeps what it shows: they are true when drawing again would change nothing.

/** Order does not count, so a list that can be sorted anew needs another test. An empty list always counts as new. */
export function listingsEqual<T extends { readonly _id: string }>(shown: readonly T[] = [], next: readonly T[] = []) {
  const known = new Map(shown.map(record => [record._id, record]))
  return next.length > 0 && shown.length <= next.length && next.every(record => equal(known.get(record._id), record))
}

export const equalAuthorInfo: (shown: ListingAuthorInfo, next: ListingAuthorInfo) => boolean = equal

/** Photos that come from the search service have only an address. */
const nameOf = ({ imageId, url }: ListingImage) => imageId ?? url

export const equalImages = (shown: readonly ListingImage[], next: readonly ListingImage[]) =>
  equal(shown.map(nameOf), next.map(nameOf))
