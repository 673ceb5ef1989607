import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useClock } from '../../../components/ui/hooks/useClock.ts'
import { useFreshPerson } from '../../../components/users/useFreshPerson.ts'
import { hostReadiness } from '../../../domain/live/hostReadiness.ts'
import { showMove } from '../../../domain/live/showMove.ts'
import { useSelector } from '../../../store/hooks.ts'
import { settleShow } from '../../../store/live/goLive.ts'
import { selectMyUser } from '../../../store/users/currentUserSelectors.ts'

/**
 * Keeps a show open as long as its host can sell, and closed while they can't. It opens also while its room lies above;
 * closing it waits until its host is back from there.
 */
export function useSettledShow(liveId: string) {
  useFreshPerson()
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const host = useSelector(state => hostReadiness(selectMyUser(state)))
  const show = useSelector(({ entities }) => entities.listings[liveId])
  const move = useClock(now => (show && showMove(show, host, now)) ?? '')
  const isDue = host === 'unknown' || move === 'Open' || (move === 'Close' && isFocused)
  useEffect(() => {
    if (isDue) dispatch(settleShow(liveId))
  }, [dispatch, liveId, isDue])
}
