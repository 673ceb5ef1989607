import { useCallback } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { useShowTime } from '../../components/live/cards/useLiveShows.ts'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { isOverLive } from '../../domain/live/isLive.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { steadyListStateOf } from '../../store/listState.ts'
import { fetchMyLives, selectMyLives } from '../../store/live/myLives.ts'
import { pastSubTab, type SubTab } from './subTabs.ts'

const aboutAMinute = 60_000

/** The host's shows in one of the two tabs, and the requests for them. */
export function useMyLives(subTab: SubTab) {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const time = useShowTime()
  const list = useSelector(({ liveScreen }) => liveScreen.myLives)
  const lives = useSelector(state => selectMyLives(state, time), shallowEqual)

  const refresh = useCallback(() => void dispatch(fetchMyLives()), [dispatch])
  const read = useCallback(() => {
    // What somebody asked for comes first, and slow answers must not pile up.
    if (!getState().liveScreen.myLives.isLoading) refresh()
  }, [getState, refresh])
  useFresh(read, { every: aboutAMinute, hasFailed: list.error !== null })

  const isPast = subTab === pastSubTab
  const found = lives.filter(show => isOverLive(show, time) === isPast)
  // The latest come first: beyond one that is over, none is still to come.
  const oldest = lives.at(-1)
  const hasNextPage = list.hasNextPage && (isPast || !oldest || !isOverLive(oldest, time))
  const state = steadyListStateOf({ ...list, hasNextPage }, found.length)
  return {
    /** Of those to come, the next one is the first. */
    shows: isPast ? found : found.reverse(),
    state,
    hasMore: 'end' in state ? state.end === 'more' : hasNextPage,
    refresh,
    loadMore: useCallback(() => void dispatch(fetchMyLives({})), [dispatch]),
  }
}
