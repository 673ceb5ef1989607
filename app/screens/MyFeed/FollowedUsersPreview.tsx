import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { PeopleStrip } from '../../components/users/PeopleStrip.tsx'
import { PersonBubble } from '../../components/users/PersonBubble.tsx'
import { isCurrentlyLive } from '../../domain/live/isLive.ts'
import { navigate, push } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { resetFollowContentBadge } from '../../store/users/currentUser.ts'
import { selectFollowsSomebody, selectHasNews } from '../../store/users/userSelectors.ts'

/** The sellers whom the person follows. */
export const FollowedUsersPreview = () => {
  const ids = useSelector(({ myUser }) => myUser.followedUsersToView)
  // Known sooner than who they are: the plants below are not pushed down when they come.
  const isExpected = useSelector(selectFollowsSomebody)
  if (ids.length === 0 && !isExpected) return null
  return (
    <View style={styles.strip}>{ids.length > 0 && <PeopleStrip people={ids} renderPerson={renderFollowed} />}</View>
  )
}

/** Leads into the show of somebody who is live, else to the profile with what is new there. */
const Followed = ({ id }: { id: string }) => {
  const dispatch = useDispatch()
  const user = useSelector(({ entities }) => entities.users[id])
  const hasNews = useSelector(selectHasNews(id))
  const isLive = useClock(now => isCurrentlyLive(user, now))
  const open = () => {
    if (isLive) {
      const liveId = user?.publicData?.lastLiveId
      if (liveId) navigate('LiveSession', { liveId })
    } else {
      dispatch(resetFollowContentBadge(id))
      push('ProfileModal', { userId: id })
    }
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

const styles = StyleSheet.create({ strip: { minHeight: 84 } })
