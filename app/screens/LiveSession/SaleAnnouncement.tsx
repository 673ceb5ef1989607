import { useEffect, useState } from 'react'
import { useListings } from '../../components/live/channel/ListingsProvider.tsx'
import { useAuctions } from '../../components/live/channel/useAuctions.ts'
import { useLivePrice } from '../../components/live/store/useLivePrice.ts'
import { Announcement } from '../../components/ui/Announcement.tsx'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { useSteady } from '../../components/ui/hooks/useSteady.ts'
import { getBidStage } from '../../domain/live/bidStage.ts'
import type { LiveListingEvent } from '../../domain/live/events.ts'
import { formatDollars } from '../../domain/money.ts'
import { throttle } from '../../domain/throttle.ts'
import { t } from '../../i18n/t.ts'

/** In a busy auction, screen readers are to say how it stands, not each bid: in milliseconds. */
const pause = 4000
/** Who wants to bid once more has to hurry. */
const rest = 10_000

/** Tells whoever listens what is on screen, who leads with how much, and how it has ended. */
export const SaleAnnouncement = () => {
  const { currentListing } = useListings()
  return currentListing ? <News plant={currentListing} /> : null
}

const News = ({ plant }: { plant: LiveListingEvent }) => {
  const text = useNews(plant)
  const [said, setSaid] = useState('')
  const sayLatest = useSteady(() => setSaid(text))
  const [say] = useState(() => throttle(pause, sayLatest))
  useEffect(say, [text, say])
  return <Announcement text={said} />
}

function useNews(plant: LiveListingEvent) {
  const { title = '', isAuction, finishedAt = Infinity } = plant
  const { auctionIsOver, hasSoldCurrentListing } = useListings()
  const { winBid, isCurrentWinner } = useAuctions()
  const { bidAmount, displayName: username = '' } = winBid
  const onScreen = { title, amount: useLivePrice(plant) }
  const stage = useClock(now => getBidStage(plant, auctionIsOver, now))
  const isLate = useClock(now => now > finishedAt - rest)

  if (!isAuction) return hasSoldCurrentListing ? t('screen:live:SoldOut') : t('screen:live:SaidSale', onScreen)
  if (stage === 'waiting') return t('screen:live:SaidAuction', onScreen)
  // Winners are congratulated, which is read out, too.
  if (auctionIsOver && isCurrentWinner) return ''
  if (stage === 'over')
    return auctionIsOver && bidAmount ? t('screen:live:SaidWinner', { username }) : t('screen:live:SaidEnd')

  const amount = formatDollars(bidAmount)
  const leader = isCurrentWinner
    ? t('screen:live:SaidOwnBid', { amount })
    : t('screen:live:SaidBid', { username, amount })
  const standing = bidAmount ? leader : t('screen:live:SaidBidding', onScreen)
  return isLate ? `${standing}. ${t('screen:live:SaidHurry')}` : standing
}
