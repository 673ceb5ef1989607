import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { useSelector } from '../../store/hooks.ts'
import type { LiveShow } from '../../store/live/shows.ts'
import { selectIsToFollow } from '../../store/users/userSelectors.ts'

const { PRIMARY, WHITE } = materialTheme.COLORS

type Host = Pick<LiveShow, 'authorId' | 'authorDisplayName' | 'authorProfilePicture'>

/** Leads to the profile of the host, where one can follow them. */
export const HeroHost = ({ show: { authorId, authorDisplayName, authorProfilePicture } }: { show: Host }) => (
  <View style={styles.host}>
    <UserAvatar size="medium" userId={authorId} profilePicture={authorProfilePicture} firstName={authorDisplayName} />
    {useSelector(selectIsToFollow(authorId)) && (
      <View style={styles.plus}>
        <Icon family="Feather" name="plus" size={12} color={PRIMARY} />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  host: { marginLeft: 'auto' },
  plus: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: WHITE,
    pointerEvents: 'none',
  },
})
