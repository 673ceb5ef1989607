import type { Data } from '../../domain/records.ts'
import type { ListingsState } from '../../store/listings.ts'
import type { Ids } from '../../store/paging.ts'

const none: Ids = []

/**
 * What a screen shows of the list that all searches share. `searches` are those that the screen asked for, the newest
 * first; others, or a seller's invoices, may have taken the list over since.
 */
export function resultsOf(searches: readonly Data[], list: ListingsState) {
  const { request, filters, error } = list
  const isAsked = request?.filters === searches[0]
  const isFurther = !request?.isNewSearch
  const isLoading = !isAsked || (list.isLoading && !isFurther)
  const hasFailed = !isLoading && error !== null && !isFurther
  // While another search loads, its own cards are expected; if it fails, the plants found before are better than none.
  const found = !isLoading && filters && searches.includes(filters) ? filters : undefined
  return {
    isAsked,
    isLoading,
    /** The search that found what is listed. */
    found,
    ids: found ? list.listingsToView : none,
    sellerIds: found ? list.usersToView : none,
    totalItems: list.totalItems,
    hasFailed,
    isLoadingNextPage: isAsked && list.isLoading && isFurther,
    hasNextPageFailed: isAsked && error !== null && isFurther,
    /** Of a failed search there are no pages; those of the search before would be mixed with it. */
    hasNextPage: !hasFailed && Boolean(list.hasNextPage),
  }
}

export type Results = ReturnType<typeof resultsOf>
