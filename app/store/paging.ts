/** What a success brings beside its list of ids. */
export interface Page {
  readonly isNewSearch?: boolean
  readonly hasNextPage?: boolean
  /** Number of the next page to ask for. */
  readonly endCursor?: number
  readonly totalItems?: number
}

/** A new search replaces the list, a further page follows it, each id once; without a list it stays. */
export const paged = (now: readonly string[], next: readonly string[] | undefined, isNewSearch?: boolean) =>
  next ? [...new Set(isNewSearch ? next : [...now, ...next])] : now
