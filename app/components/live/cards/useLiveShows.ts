import { useMemo } from 'react'
import { shallowEqual } from 'react-redux'
import { useSelector } from '../../../store/hooks.ts'
import { livesSessionsSelector } from '../../../store/live/shows.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { useStillUnderFilm } from './useOnlyPlaying.ts'

/** A show that falls silent counts as live for minutes: seconds make no difference. */
const pace = 10_000

export const useShowTime = () => useClock(now => now - (now % pace))

/** The shows of a named list as they are now, those on air first; without the one that is already shown. */
export function useLiveShows(resourceName: string, withoutId = '') {
  const time = useShowTime()
  const select = useMemo(() => livesSessionsSelector(resourceName, [withoutId]), [resourceName, withoutId])
  return useStillUnderFilm(useSelector(state => select(state, time), shallowEqual))
}
