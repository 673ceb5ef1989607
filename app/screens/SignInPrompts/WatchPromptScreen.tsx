import { useHasStarted } from '../../components/live/channel/useHasStarted.ts'
import { useWaitingFirst } from '../../components/live/channel/useWaitingFirst.ts'
import { useFreshListing } from '../../components/listings/useFreshListing.ts'
import { PageLoader } from '../../components/ui/page/PageLoader.tsx'
import type { RouteParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { LiveConnectionScreen } from './prompts.tsx'

/** Only an open room asks who somebody is: friends of a host can read by its link what is planned, and when. */
export const WatchPromptScreen = ({ route }: { route: { params?: RouteParams['LiveSession'] } }) => {
  const liveId = route.params?.liveId ?? ''
  useFreshListing(liveId)
  useWaitingFirst(liveId)
  const isAhead = useHasStarted(liveId) === false
  const isUnread = useSelector(({ entities, listingScreen }) =>
    Boolean(liveId && !entities.listings[liveId] && !listingScreen.reads[liveId]?.error),
  )
  return isAhead || isUnread ? <PageLoader /> : <LiveConnectionScreen />
}
