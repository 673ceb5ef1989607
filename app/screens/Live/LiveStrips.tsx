import { Fragment, useEffect, useState } from 'react'
import { LiveSessionsStrip } from '../../components/live/cards/LiveSessionsStrip.tsx'
import { now } from '../../device/clock'
import { getAllFetchData } from '../../domain/discovery/listingResources.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectShowsRead } from '../../store/live/showLists.ts'
import type { RootState } from '../../store/root.ts'
import { LiveMembershipsStrip } from './LiveMembershipsStrip.tsx'
import { StripSkeleton } from './StripSkeleton.tsx'

const strips = [
  { resourceName: 'trendingLives', title: t('screen:live:TrendingLives'), isLive: true },
  { resourceName: 'upNextLives', title: t('screen:live:UpNext') },
  { resourceName: 'replaysLives', title: t('screen:live:ReplaysLives'), isReplay: true },
] as const

/** Pictures come meanwhile. */
const moment = 250

const countKnown = (state: RootState) => {
  if (selectShowsRead('heroLives')(state) === 'awaited') return 0
  const awaited = strips.findIndex(({ resourceName }) => selectShowsRead(resourceName)(state) === 'awaited')
  return awaited < 0 ? strips.length : awaited
}

/** What follows below the carousel. Each waits for those above it, so that nothing moves when one turns out empty. */
export const LiveStrips = () => {
  const known = useSelector(countKnown)
  // What a phone shows at first is drawn before what lies below it.
  const [limit, setLimit] = useState(1)
  const drawn = Math.min(known, limit)
  useEffect(() => {
    if (drawn < limit || limit === strips.length) return
    const timer = setTimeout(() => setLimit(limit + 1), moment)
    return () => clearTimeout(timer)
  }, [drawn, limit])
  const lists = getAllFetchData(now())
  return (
    <>
      {strips.slice(0, drawn).map(strip => (
        <Fragment key={strip.resourceName}>
          <LiveSessionsStrip {...strip} query={lists[strip.resourceName].query} />
          {strip.resourceName === 'upNextLives' && <LiveMembershipsStrip />}
        </Fragment>
      ))}
      {drawn < strips.length && <StripSkeleton />}
    </>
  )
}
