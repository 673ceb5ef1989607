import { StyleSheet, View } from 'react-native'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { User } from '../../domain/records/records.ts'
import { ProfileAvatar } from './ProfileAvatar.tsx'
import { ProfileBio } from './ProfileBio.tsx'
import { ProfileEdge } from './ProfileEdge.tsx'
import { ProfileIdentity } from './ProfileIdentity.tsx'
import { ProfileSheet, rise } from './ProfileSheet.tsx'

interface Props {
  user: User
  isCurrentUser: boolean
  /** A list has told the name already; the rest is on its way. */
  isLoading: boolean
}

/** Who it is. */
export const ProfileTop = ({ user, isCurrentUser, isLoading }: Props) => (
  <ProfileSheet>
    <ProfileEdge user={user} />
    <View style={styles.picture}>
      <ProfileAvatar user={user} isCurrentUser={isCurrentUser} />
    </View>
    <ProfileIdentity user={user} isLoading={isLoading} />
    <View style={styles.divider} />
    {(user.bio || !isLoading) && <ProfileBio bio={user.bio} isCurrentUser={isCurrentUser} />}
  </ProfileSheet>
)

const styles = StyleSheet.create({
  picture: { marginTop: -rise, marginBottom: BASE / 2, pointerEvents: 'box-none' },
  divider: { height: 1, backgroundColor: materialTheme.COLORS.BORDER_COLOR },
})
