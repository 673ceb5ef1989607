import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { isCurrentlyLive } from '../../domain/live/isLive.ts'
import type { User } from '../../domain/records/records.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { useNewPicture } from './useNewPicture.ts'

const { COLORS } = materialTheme

export const avatarSize = 110
const ring = 4

/** Opens the show of somebody who is live; on one's own page it changes the picture otherwise. */
export const ProfileAvatar = ({ user, isCurrentUser }: { user: User; isCurrentUser: boolean }) => {
  const isLive = useClock(now => isCurrentlyLive(user, now))
  const isSaving = useSelector(({ user }) => user.isSavingPicture) && isCurrentUser
  const choosePicture = useNewPicture()
  const liveId = user.publicData?.lastLiveId
  const watch = liveId ? () => navigate('LiveSession', { liveId }) : undefined
  const changePicture = isCurrentUser && !isSaving ? choosePicture : undefined

  return (
    <View aria-busy={isSaving} style={styles.avatar}>
      <UserAvatar
        size={avatarSize}
        profilePicture={user.profilePicture}
        firstName={user.displayName}
        isLive={isLive}
        showAccessory={isCurrentUser}
        handlePress={isLive ? watch : changePicture}
      />
      {isSaving && <ActivityIndicator size="large" color={COLORS.WHITE} style={styles.saving} />}
    </View>
  )
}

const styles = StyleSheet.create({
  // A white ring sets the picture off from the black ground.
  avatar: {
    alignSelf: 'center',
    margin: -ring,
    padding: ring,
    borderRadius: avatarSize / 2 + ring,
    backgroundColor: COLORS.WHITE,
  },
  saving: {
    position: 'absolute',
    inset: ring,
    borderRadius: avatarSize / 2,
    backgroundColor: COLORS.DIMMED,
    pointerEvents: 'none',
  },
})
