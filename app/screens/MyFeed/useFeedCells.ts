import { useEffect, useMemo } from 'react'
import { useDispatch } from 'react-redux'
import { makeFeedGrid, planCards } from '../../domain/discovery/feedGrid.ts'
import { saveContentFeedPositions, selectNumberOfNew } from '../../store/discovery/myFeed.ts'
import { useSelector } from '../../store/hooks.ts'

/** The grid of the feed, worked out anew only when other plants or cards stand in it. */
export function useFeedCells() {
  const dispatch = useDispatch()
  const ids = useSelector(({ MyFeedScreen }) => MyFeedScreen.listingsToView)
  const newIds = useSelector(({ MyFeedScreen }) => MyFeedScreen.newListings)
  const positions = useSelector(({ MyFeedScreen }) => MyFeedScreen.feedPositions)
  const cards = useSelector(({ App }) => App.feedData.cards)
  const hasHeadings = useSelector(state => selectNumberOfNew(state) > 0)

  const { cells, length } = useMemo(
    () => makeFeedGrid({ ids, newIds, hasHeadings, cards, positions }),
    [ids, newIds, hasHeadings, cards, positions],
  )
  useEffect(() => {
    const planned = planCards(cards, positions, length)
    if (planned !== positions) dispatch(saveContentFeedPositions({ cards: planned }))
  }, [cards, dispatch, length, positions])
  return cells
}
