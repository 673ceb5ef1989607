import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectNumberOfFollowers } from '../../store/users/userSelectors.ts'
import { Button } from '../ui/Button.tsx'
import { reachOf, Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { useFollow } from './useFollow.ts'

const { COLORS } = materialTheme

interface Props {
  userId: string
  isCurrentUser?: boolean
  /** Without the number of followers. */
  isLight?: boolean
  /** A small pill for dark ground. */
  isExtraLight?: boolean
}

export const FollowUserButton = ({ userId, isCurrentUser = false, isLight = false, isExtraLight = false }: Props) => {
  const { isFollowed, press } = useFollow(userId, 400)
  const title = t(isFollowed ? 'screen:user:UNFOLLOW' : 'screen:user:FOLLOW')

  if (isExtraLight) {
    return (
      <Tap reach={reachOf(24)} style={[styles.pill, isFollowed && styles.followed]} onPress={press}>
        <AppText size={11} numberOfLines={1} bold={!isFollowed} color={isFollowed ? COLORS.WHITE : COLORS.PRIMARY}>
          {title}
        </AppText>
      </Tap>
    )
  }
  const button = { title, fontSize: 12, noPadding: true, secondary: isFollowed, onPress: press }
  if (isLight) return <Button {...button} height={40} />
  return (
    <View style={styles.row}>
      <Followers userId={userId} />
      <Button {...button} disabled={isCurrentUser} width={isFollowed ? 90 : 80} height={35} />
    </View>
  )
}

const Followers = ({ userId }: { userId: string }) => {
  const count = useSelector(selectNumberOfFollowers(userId))
  return (
    <View style={styles.followers}>
      <AppText bold>{count}</AppText>
      <AppText size={12}>followers</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 24,
    paddingHorizontal: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: COLORS.SECONDARY_DARK,
    backgroundColor: COLORS.SECONDARY,
  },
  followed: { borderColor: COLORS.WHITE, backgroundColor: 'transparent' },
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  followers: { alignItems: 'center' },
})
