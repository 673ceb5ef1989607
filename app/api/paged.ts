/** What is said of a whole list beside one page of it. */
export interface Paged {
  readonly totalItems: number
  readonly page: number
  readonly totalPages: number
  readonly hasNextPage: boolean
  /** Number of the next page. */
  readonly endCursor: number
}

/** Reads it from the answer to a page. */
export function pagedOf({ meta }: { readonly meta?: Partial<Paged> }): Paged {
  const { totalItems = 0, page = 0, totalPages = 0 } = meta ?? {}
  return { totalItems, page, totalPages, hasNextPage: page < totalPages, endCursor: page + 1 }
}
