import { useEffect } from 'react'
import { useFreshListing } from '../../components/listings/useFreshListing.ts'
import { useHasStarted } from '../../components/live/channel/useHasStarted.ts'
import { now } from '../../device/clock'
import { isFinalRefusal } from '../../domain/errors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectLiveShow } from '../../store/live/shows.ts'

/** The show that a page is about. Its host may move it while somebody waits, and at the last moment. */
export function useShow(liveId: string) {
  const read = useFreshListing(liveId, { every: 60_000 })
  const hasStarted = useHasStarted(liveId)
  useEffect(() => {
    if (hasStarted) read()
  }, [hasStarted, read])

  // Nothing here tells whether it is on air, so that no passing of time draws the page again.
  const show = useSelector(state => selectLiveShow(liveId, state, now()))
  const error = useSelector(({ listingScreen }) => listingScreen.reads[liveId]?.error)
  const isGone = !liveId || isFinalRefusal(error?.status)
  return { show: isGone ? undefined : show, hasStarted, isGone, hasFailed: Boolean(error) && !show }
}
