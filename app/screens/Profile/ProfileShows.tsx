import { useCallback, useState } from 'react'
import { useDispatch } from 'react-redux'
import { LiveSessionsStrip } from '../../components/live/cards/LiveSessionsStrip.tsx'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { now } from '../../device/clock'
import { showsOfHost } from '../../domain/discovery/listingResources.ts'
import { t } from '../../i18n/t.ts'
import { fetchResourceListings } from '../../store/discovery/foundListings.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectShowsRead } from '../../store/live/showLists.ts'

const listOf = (userId: string) => `Profile ${userId}`

/** Whether it is known what stands there: what lies below would move else. A list that is read again holds up nothing. */
export function useKnowsShows(userId: string) {
  const isAwaited = useSelector(selectShowsRead(listOf(userId))) === 'awaited'
  const [isKnown, setIsKnown] = useState(!isAwaited)
  if (!isAwaited && !isKnown) setIsKnown(true)
  return isKnown
}

/** What this person shows live now and next. Profiles can lie on each other, so each has a list of its own. */
export const ProfileShows = ({ userId }: { userId: string }) => {
  const dispatch = useDispatch()
  const resourceName = listOf(userId)
  const error = useSelector(({ listingsScreen }) => listingsScreen.errorByResource[resourceName])
  const read = useCallback(() => {
    const { query, sort } = showsOfHost(userId, now())
    dispatch(fetchResourceListings(resourceName, query, sort, 10, true))
  }, [dispatch, resourceName, userId])
  useFresh(read, { every: 60_000, error })

  return (
    <LiveSessionsStrip
      title={t('screen:live:UserProfileLives')}
      resourceName={resourceName}
      query={showsOfHost(userId, now()).query}
    />
  )
}
