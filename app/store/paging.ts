import type { Data } from '../domain/records/records.ts'

export type Ids = readonly string[]

/** What a slice keeps of the list that it shows page by page. */
export interface Paging {
  readonly filters?: Data
  readonly hasNextPage?: boolean
  /** Number of the next page to ask for. */
  readonly endCursor?: number
  /** The latest request for a page: whether one is loading or failed is said of it. */
  readonly request?: PageRequest
}
export interface PageRequest {
  /** The first page, which replaces the list; any other request asks for the next one. */
  readonly isNewSearch?: boolean
  /** Somebody pulled the list down, and watches. */
  readonly isRefreshing?: boolean
}
/** What a success brings beside its list of ids. */
export interface Page extends Omit<Paging, 'request'> {
  readonly isNewSearch?: boolean
  readonly totalItems?: number
}

/** A new search replaces the list, a further page follows it, each id once; without a list it stays. */
export function paged(now: Ids, next: Ids | undefined, isNewSearch?: boolean): Ids {
  if (!next) return now
  const ids = [...new Set(isNewSearch ? next : [...now, ...next])]
  return ids.length === now.length && ids.every((id, i) => id === now[i]) ? now : ids
}
