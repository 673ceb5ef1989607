import { useMemo } from 'react'
import { hasAuctionEnded } from '../../domain/time/timeLeft.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingCard } from '../../store/listings/listingSelectors.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import { useHeldUnits } from './useHeldUnits.ts'

/**
 * What a card shows of a listing. An auction closes with its time, also where its record does not say so yet, and a
 * plant is not sold out for whoever has begun to buy the last one.
 */
export function useListingCard(id: string) {
  const card = useSelector(selectListingCard(id))
  const hasEnded = useClock(now => card?.listingType === 'auction' && hasAuctionEnded(card.auctionDate, now))
  const isHeld = useHeldUnits(id) > 0
  return useMemo(
    () =>
      card && {
        ...card,
        ...(hasEnded && { isClosed: true }),
        ...(isHeld && { inStock: true, isSoldOut: false }),
      },
    [card, hasEnded, isHeld],
  )
}
