import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { useSelector } from '../../store/hooks.ts'
import type { LiveShow } from '../../store/live/shows.ts'
import { selectIsToFollow } from '../../store/users/userSelectors.ts'

const { PRIMARY, WHITE } = materialTheme.COLORS

/** Opens the page of the host, where one can follow them. */
export const HostButton = ({ show }: { show: LiveShow }) => (
  <View>
    <UserAvatar
      size="medium"
      userId={show.authorId}
      firstName={show.authorDisplayName}
      profilePicture={show.authorProfilePicture}
    />
    {useSelector(selectIsToFollow(show.authorId)) && (
      <View style={styles.badge}>
        <Icon family="Feather" name="plus" size={12} color={WHITE} />
      </View>
    )}
  </View>
)

const size = 20
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: WHITE,
    borderRadius: size / 2,
    backgroundColor: PRIMARY,
    pointerEvents: 'none',
  },
})
