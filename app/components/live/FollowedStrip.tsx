import { useDispatch } from 'react-redux'
import { isCurrentlyLive } from '../../domain/live/isLive.ts'
import { push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { resetFollowContentBadge } from '../../store/users/currentUser.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { selectHasNews } from '../../store/users/userSelectors.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import { PeopleStrip } from '../users/PeopleStrip.tsx'
import { PersonBubble } from '../users/PersonBubble.tsx'
import { openShow } from './cards/openShow.ts'

/** People whom somebody follows. */
export const FollowedStrip = ({ ids }: { ids: readonly string[] }) => (
  <PeopleStrip people={ids} renderPerson={renderFollowed} />
)

/** Leads into the show of somebody who is live, else to the profile with what is new there. */
const Followed = ({ id }: { id: string }) => {
  const dispatch = useDispatch()
  const user = useSelector(({ entities }) => entities.users[id])
  const isOwn = useSelector(selectCurrentUserId) === id
  const hasNews = useSelector(selectHasNews(id))
  const isLive = useClock(now => isCurrentlyLive(user, now))
  const open = () => {
    const liveId = user?.publicData?.lastLiveId
    if (isLive && liveId) return openShow({ id: liveId, liveDate: undefined, isLive }, isOwn)
    dispatch(resetFollowContentBadge(id))
    push('ProfileModal', { userId: id })
  }
  return (
    <PersonBubble
      username={user?.metadata?.username}
      displayName={user?.displayName}
      profilePicture={user?.profilePicture}
      isVerified={user?.metadata?.verified}
      isLive={isLive}
      hasNews={hasNews}
      onPress={open}
    />
  )
}
const renderFollowed = (id: string) => <Followed id={id} />
