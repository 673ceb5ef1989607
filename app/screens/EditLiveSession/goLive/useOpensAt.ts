import { useClock } from '../../../components/ui/hooks/useClock.ts'
import { opensAt } from '../../../domain/live/goLive.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectShow } from '../../../store/live/showSelectors.ts'

/** From when a host can go on air, as long as that is still to come. */
export function useOpensAt(liveId: string) {
  const at = opensAt(useSelector(selectShow(liveId)))
  return useClock(now => now < at) ? at : undefined
}
