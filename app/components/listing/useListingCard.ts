import { useMemo } from 'react'
import { hasAuctionEnded } from '../../domain/timeLeft.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingCard } from '../../store/listingSelectors.ts'
import { useClock } from '../useClock.ts'

/** What a card shows of a listing. An auction closes with its time, also where its record does not say so yet. */
export function useListingCard(id: string) {
  const card = useSelector(selectListingCard(id))
  const hasEnded = useClock(now => card?.listingType === 'auction' && hasAuctionEnded(card.auctionDate, now))
  return useMemo(() => (card && hasEnded ? { ...card, isClosed: true } : card), [card, hasEnded])
}
