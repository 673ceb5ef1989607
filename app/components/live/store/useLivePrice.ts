import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { formatMoney, usd } from '../../../domain/money.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectLivePrice } from '../../../store/live/purchaseSelectors.ts'
import { useOpenShow } from '../channel/useRoom.ts'

/** A show's price of a plant, in words: a live sale costs its buyer no fee. */
export function useLivePrice(plant: LiveListingEvent) {
  const { liveId } = useOpenShow()
  return formatMoney(usd(useSelector(selectLivePrice(liveId, plant))), true)
}
