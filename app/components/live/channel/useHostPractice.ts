import { useCallback, useState } from 'react'
import { useDispatch } from 'react-redux'
import { refreshLive } from '../../../store/live/room.ts'
import { useFresh } from '../../ui/hooks/useFresh.ts'
import { useHasStarted } from './useHasStarted.ts'

/**
 * Before its start a show is practised, and afterwards where its host asks for that. Once on air, a host stays there,
 * whatever becomes of the date. Undefined until the show is known: nobody is to go on air by mistake.
 */
export function useHostPractice(liveId: string, shouldKeepPracticeMode = false): boolean | undefined {
  const hasStarted = useHasStarted(liveId)
  const [isOnAir, setIsOnAir] = useState(false)
  if (hasStarted && !shouldKeepPracticeMode && !isOnAir) setIsOnAir(true)

  const isKnown = hasStarted !== undefined
  const dispatch = useDispatch()
  const find = useCallback(() => {
    if (!isKnown) dispatch(refreshLive(liveId))
  }, [dispatch, liveId, isKnown])
  useFresh(find, { every: 5000 })
  return isKnown ? !isOnAir : undefined
}
