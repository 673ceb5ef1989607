import { StyleSheet } from 'react-native'
import { useUserMenu } from '../../../components/live/channel/UserMenuProvider.tsx'
import { ToldAvatar } from '../../../components/live/ToldAvatar.tsx'
import { VideoText } from '../../../components/live/VideoText.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { VerifiedBadge } from '../../../components/users/VerifiedBadge.tsx'
import type { LivePresenceEntry } from '../../../domain/live/events.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'

/** Somebody who is there, with the menu on them. */
export const AudienceRow = ({ person }: { person: LivePresenceEntry }) => {
  const { userId = '', displayName, profilePicture, isVerified, isAnonymous } = person
  const { openUserMenuModal } = useUserMenu()
  const isMe = useSelector(selectCurrentUserId) === userId
  return (
    <Tap
      disabled={isAnonymous !== undefined}
      role={isAnonymous === undefined ? 'button' : 'none'}
      style={styles.row}
      onPress={() => openUserMenuModal(userId, person)}
    >
      <ToldAvatar aria-hidden profilePicture={profilePicture} firstName={displayName} isVerified={isVerified} />
      <VideoText size={16} numberOfLines={1} style={styles.name}>
        {displayName}
      </VideoText>
      {isVerified && <VerifiedBadge size={18} />}
      {!isMe && isAnonymous === undefined && (
        <Icon family="Feather" name="more-vertical" size={20} color={materialTheme.COLORS.WHITE} style={styles.more} />
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: BASE / 2, paddingHorizontal: BASE },
  name: { flexShrink: 1 },
  more: { marginLeft: 'auto' },
})
