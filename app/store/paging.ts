import type { Data } from '../domain/records.ts'

export type Ids = readonly string[]

/** What a slice keeps of the list that it shows page by page. */
export interface Paging {
  readonly filters?: Data
  readonly hasNextPage?: boolean
  /** Number of the next page to ask for. */
  readonly endCursor?: number
}
/** What a success brings beside its list of ids. */
export interface Page extends Paging {
  readonly isNewSearch?: boolean
  readonly totalItems?: number
}

/** A new search replaces the list, a further page follows it, each id once; without a list it stays. */
export function paged(now: Ids, next: Ids | undefined, isNewSearch?: boolean): Ids {
  if (!next) return now
  const ids = [...new Set(isNewSearch ? next : [...now, ...next])]
  return ids.length === now.length && ids.every((id, i) => id === now[i]) ? now : ids
}
