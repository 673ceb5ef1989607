import type { FlashListRef } from '@shopify/flash-list'
import { useCallback, useRef } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { retryNow } from '../../device/lifecycle/retryLater'
import { push } from '../../navigation/service.ts'
import { selectChosenGenera, visitGenus } from '../../store/discovery/genera.ts'
import { fetchMyFeed, selectFeedState } from '../../store/discovery/myFeed.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import type { RootState } from '../../store/root.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import type { FeedCell } from './FeedCell.tsx'
import { MyFeedScreen } from './MyFeedScreen.tsx'
import { useFeedCells } from './useFeedCells.ts'
import { useFeedVisit } from './useFeedVisit.ts'

const minute = 60_000
const noCells: readonly FeedCell[] = []

/** Nothing until the person's record is there. */
const selectKnownGenera = (state: RootState) => (selectCurrentUserId(state) ? selectChosenGenera(state) : undefined)

export const MyFeedScreenContainer = () => {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const list = useRef<FlashListRef<FeedCell>>(null)
  const genera = useSelector(selectKnownGenera, shallowEqual)
  const state = useSelector(selectFeedState, shallowEqual)
  const cells = useFeedCells()
  useFeedVisit()

  const begin = useCallback(() => {
    if (!genera) return
    // Without plants there is no place to go back to, and somebody may look at what stands above them.
    if (getState().MyFeedScreen.listingsToView.length > 0) list.current?.scrollToOffset({ offset: 0, animated: true })
    dispatch(fetchMyFeed({ isNewSearch: true }))
  }, [dispatch, genera, getState])
  const hasFailed = state.shows === 'failed'
  // It begins anew for other genera and for whoever was away for long.
  useFresh(begin, { every: 5 * minute, holds: 60 * minute, isKept: true, hasFailed })

  const openListing = useCallback(
    (listingId: string) => {
      const genus = getState().entities.listings[listingId]?.publicData.genus
      if (genus) dispatch(visitGenus(genus))
      push('Listing', { screen: 'Listing', params: { listingId, alreadyFetched: true } })
    },
    [dispatch, getState],
  )

  return (
    <MyFeedScreen
      list={list}
      hasRecord={genera !== undefined}
      state={state}
      cells={state.shows === 'waiting' ? noCells : cells}
      listNumber={useSelector(({ MyFeedScreen: feed }) => feed.beginnings)}
      openListing={openListing}
      begin={begin}
      startAgain={() => {
        if (!hasFailed) begin()
        retryNow()
      }}
      isRefreshing={useSelector(({ MyFeedScreen: feed }) => feed.isLoading && !!feed.request.isRefreshing)}
      refresh={() => {
        dispatch(fetchMyFeed({ isNewSearch: true, isRefreshing: true }))
        retryNow()
      }}
      loadMore={() => dispatch(fetchMyFeed())}
    />
  )
}
