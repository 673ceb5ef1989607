import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { FollowedStrip } from '../../components/live/FollowedStrip.tsx'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { BASE } from '../../components/ui/theme.ts'
import { now } from '../../device/clock'
import { whoIsOnAir } from '../../domain/discovery/listingResources.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchFollowedUsers } from '../../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'

/** Whom somebody follows and who is on air now. */
export const FollowedUsersLiveRow = () => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const read = useCallback(() => {
    if (!isSignedIn) return
    // In no order of theirs: by their heartbeats, everybody would change places each time.
    dispatch(fetchFollowedUsers('followedUsersInLiveToView', whoIsOnAir(now())))
  }, [dispatch, isSignedIn])
  useFresh(read, { every: 60_000 })

  const ids = useSelector(({ myUser }) => myUser.followedUsersInLiveToView)
  return <View style={styles.row}>{ids.length > 0 && <FollowedStrip ids={ids} />}</View>
}

const styles = StyleSheet.create({ row: { paddingBottom: BASE / 2 } })
