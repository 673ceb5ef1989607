import { useEffect, useMemo } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { makeFeedGrid, planCards } from '../../domain/feedGrid.ts'
import { saveContentFeedPositions, selectNumberOfNew } from '../../store/myFeed.ts'
import type { RootState } from '../../store/root.ts'

/** The grid of the feed, worked out anew only when other plants or cards stand in it. */
export function useFeedCells() {
  const dispatch = useDispatch()
  const ids = useSelector(({ MyFeedScreen }: RootState) => MyFeedScreen.listingsToView)
  const newIds = useSelector(({ MyFeedScreen }: RootState) => MyFeedScreen.newListings)
  const positions = useSelector(({ MyFeedScreen }: RootState) => MyFeedScreen.feedPositions)
  const cards = useSelector(({ App }: RootState) => App.feedData.cards)
  const hasHeadings = useSelector((state: RootState) => selectNumberOfNew(state) > 0)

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
