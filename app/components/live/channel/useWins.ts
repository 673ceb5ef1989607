import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { useDispatch } from 'react-redux'
import { useSelector } from '../../../store/hooks.ts'
import { selectNewWin, type Win, winTold } from '../../../store/live/wins.ts'
import { useLive } from './LiveProvider.tsx'
import { useOpenShow, useRoom } from './useRoom.ts'

/** Congratulates on one won auction after the other, as soon as its winner looks. */
export function useWins() {
  const { liveId } = useOpenShow()
  const { successModal, auctionSuccessModal, openAuctionSuccessModal } = useLive()
  const dispatch = useDispatch()
  const win = useSelector(selectNewWin(liveId))
  // The room may still be on its way.
  const plant = useRoom(({ plants }) => plants[win?.listingId ?? ''])
  const isFree = useIsFocused() && !successModal && !auctionSuccessModal
  const tell = useEffectEvent((news: Win) => {
    openAuctionSuccessModal({ listingId: news.listingId, listingTitle: plant?.title ?? '' })
    dispatch(winTold(liveId, news))
  })
  const isDue = isFree && plant !== undefined
  useEffect(() => {
    if (win && isDue) tell(win)
  }, [win, isDue])
}
