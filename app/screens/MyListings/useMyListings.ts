import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { steadyListStateOf } from '../../store/listState.ts'
import { fetchMyListings } from '../../store/selling/myListings.ts'

/** Plants get sold while their seller looks at them. */
const aboutAMinute = 60_000

/** What the lists of one's own plants show, and the requests for them; `count` is how many there are to show. */
export function useMyListings(count: number) {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const list = useSelector(({ MyListingsScreen }) => MyListingsScreen)

  const refresh = useCallback(() => void dispatch(fetchMyListings({ isNewSearch: true })), [dispatch])
  const read = useCallback(() => {
    // What somebody asked for comes first, and slow answers must not pile up.
    if (!getState().MyListingsScreen.isLoading) refresh()
  }, [getState, refresh])
  useFresh(read, { every: aboutAMinute, hasFailed: list.error !== null })

  const state = steadyListStateOf(list, count)
  return {
    state,
    end: 'end' in state ? state.end : list.hasNextPage ? ('more' as const) : ('end' as const),
    refresh,
    loadMore: useCallback(() => void dispatch(fetchMyListings()), [dispatch]),
    pull: {
      refreshing: list.isLoading && Boolean(list.request?.isRefreshing),
      onRefresh: () => void dispatch(fetchMyListings({ isNewSearch: true, isRefreshing: true })),
    },
  }
}
