import { useSelector } from '../../../store/hooks.ts'
import { useClock } from '../../ui/hooks/useClock.ts'

/** Whether the time has come for which a show was planned; undefined until the show is known. */
export function useHasStarted(liveId: string): boolean | undefined {
  const show = useSelector(({ entities }) => entities.listings[liveId])
  const { liveDateTimestamp: startsAt = 0 } = show?.publicData ?? {}
  const isDue = useClock(now => now >= startsAt)
  return show && isDue
}
