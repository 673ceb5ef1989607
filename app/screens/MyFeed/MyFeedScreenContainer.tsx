import type { FlashListRef } from '@shopify/flash-list'
import { useCallback, useEffect, useRef } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { push } from '../../navigation/service.ts'
import { selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import { selectFollowedGenera, visitGenus } from '../../store/genera.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { fetchMyFeed } from '../../store/myFeed.ts'
import type { RootState } from '../../store/root.ts'
import type { FeedCell } from './FeedCell.tsx'
import { MyFeedScreen } from './MyFeedScreen.tsx'
import { useFeedCells } from './useFeedCells.ts'
import { useFeedVisit } from './useFeedVisit.ts'

/** Nothing until the person's record is there. */
const selectKnownGenera = (state: RootState) => (selectCurrentUserId(state) ? selectFollowedGenera(state) : undefined)

export const MyFeedScreenContainer = () => {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const list = useRef<FlashListRef<FeedCell>>(null)
  const genera = useSelector(selectKnownGenera, shallowEqual)
  useFeedVisit()

  const startAgain = useCallback(() => {
    dispatch(fetchMyFeed({ isNewSearch: true }))
    list.current?.scrollToOffset({ offset: 0, animated: true })
  }, [dispatch])
  useEffect(() => {
    if (genera) startAgain()
  }, [genera, startAgain])

  const loadMore = useCallback(() => {
    const { isLoading, hasNextPage, error, request } = getState().MyFeedScreen
    // After a failure it waits to be asked.
    const hasFailed = error && !request.isNewSearch
    if (hasNextPage && !isLoading && !hasFailed) dispatch(fetchMyFeed())
  }, [dispatch, getState])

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
      cells={useFeedCells()}
      listNumber={useSelector(({ MyFeedScreen: feed }) => feed.beginnings)}
      openListing={openListing}
      startAgain={startAgain}
      isRefreshing={useSelector(({ MyFeedScreen: feed }) => feed.isLoading && !!feed.request.isRefreshing)}
      refresh={useCallback(() => void dispatch(fetchMyFeed({ isNewSearch: true, isRefreshing: true })), [dispatch])}
      loadMore={loadMore}
    />
  )
}
