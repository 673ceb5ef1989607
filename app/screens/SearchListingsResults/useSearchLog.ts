import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { logSearch } from '../../device/monitoring/analytics'
import { getSearchLabel } from '../../domain/discovery/searchQuery.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import type { ListState } from '../../store/listState.ts'
import type { Ids } from '../../store/paging.ts'

/** Tells what was looked for and whether it was found: for each page, and whenever somebody comes back to it. */
export function useSearchLog(search: SearchFilters, state: ListState, ids: Ids) {
  const label = getSearchLabel(search)
  const isWaiting = state.shows === 'waiting'
  const isLost = state.shows === 'rows' && state.end === 'failed'
  useFocusEffect(
    useCallback(() => {
      if (!isWaiting) logSearch('product', label, ids.length > 0 && !isLost ? 1 : 0)
    }, [isWaiting, isLost, label, ids]),
  )
}
