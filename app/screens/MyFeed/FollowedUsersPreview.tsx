import { StyleSheet, View } from 'react-native'
import { FollowedStrip } from '../../components/live/FollowedStrip.tsx'
import { useSelector } from '../../store/hooks.ts'
import { selectFollowsSomebody } from '../../store/users/userSelectors.ts'

/** The sellers whom the person follows. */
export const FollowedUsersPreview = () => {
  const ids = useSelector(({ myUser }) => myUser.followedUsersToView)
  // Known sooner than who they are: the plants below are not pushed down when they come.
  const isExpected = useSelector(selectFollowsSomebody)
  if (ids.length === 0 && !isExpected) return null
  return <View style={styles.strip}>{ids.length > 0 && <FollowedStrip ids={ids} />}</View>
}

const styles = StyleSheet.create({ strip: { minHeight: 84 } })
