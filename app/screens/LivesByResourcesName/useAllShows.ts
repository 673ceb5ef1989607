import { useCallback } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { useShowTime } from '../../components/live/cards/useLiveShows.ts'
import { useStillUnderFilm } from '../../components/live/cards/useOnlyPlaying.ts'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { now } from '../../device/clock'
import { showsBehind } from '../../domain/discovery/listingResources.ts'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { steadyListStateOf } from '../../store/listState.ts'
import { fetchShows, noShows } from '../../store/live/allShows.ts'
import type { PageRequest } from '../../store/paging.ts'
import { isOffered, selectLiveShows } from '../../store/live/shows.ts'

const aboutAMinute = 60_000

/** All shows of the kind that a strip begins, and the requests for them. */
export function useAllShows({ query, isReplay }: NonNullable<RouteParams['LivesByResourcesName']>) {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const time = useShowTime()
  // The same shows are the same list, whatever a link calls it.
  const listId = JSON.stringify(showsBehind({ query, isReplay }, 0))
  const list = useSelector(({ allShows }) => allShows[listId] ?? noShows)
  const offered = useSelector(
    state => selectLiveShows(list.livesToView, state, time).filter(show => isOffered(show, isReplay)),
    shallowEqual,
  )
  const shows = useStillUnderFilm(offered)

  const ask = useCallback(
    (page?: PageRequest) => void dispatch(fetchShows(listId, showsBehind({ query, isReplay }, now()), page)),
    [dispatch, isReplay, listId, query],
  )
  const read = useCallback(() => {
    // What somebody asked for comes first, and slow answers must not pile up.
    if (!getState().allShows[listId]?.isLoading) ask({ isNewSearch: true })
  }, [ask, getState, listId])
  useFresh(read, { every: aboutAMinute, hasFailed: list.error !== null })

  return {
    shows,
    state: steadyListStateOf(list, shows.length),
    refresh: () => ask({ isNewSearch: true }),
    loadMore: () => ask(),
    pull: {
      refreshing: list.isLoading && Boolean(list.request?.isRefreshing),
      onRefresh: () => ask({ isNewSearch: true, isRefreshing: true }),
    },
  }
}
