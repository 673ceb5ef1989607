import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { logSearch } from '../../device/analytics'
import { getSearchLabel } from '../../domain/searchQuery.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import type { Results } from './resultsOf.ts'

/** Tells what was looked for and whether it was found: for each page, and whenever somebody comes back to it. */
export function useSearchLog(search: SearchFilters, { isLoading, ids, hasFailed, hasNextPageFailed }: Results) {
  const label = getSearchLabel(search)
  const isLost = hasFailed || hasNextPageFailed
  useFocusEffect(
    useCallback(() => {
      if (!isLoading) logSearch('product', label, ids.length > 0 && !isLost ? 1 : 0)
    }, [isLoading, isLost, label, ids]),
  )
}
