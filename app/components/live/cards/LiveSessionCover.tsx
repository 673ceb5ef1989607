import { StyleSheet, View } from 'react-native'
import { Picture } from '../../ui/Picture.tsx'
import { materialTheme } from '../../ui/theme.ts'
import { UserAvatar } from '../../ui/UserAvatar.tsx'
import type { LiveShow } from '../../../store/live/shows.ts'

export interface CoverProps {
  show: Pick<LiveShow, 'id' | 'image' | 'authorProfilePicture' | 'authorDisplayName'>
  /** Of the host, where the show has no picture of its own. */
  avatarSize?: number
}

/** Fills the room it is given with the picture of a show. */
export const LiveSessionCover = ({ show, avatarSize = 110 }: CoverProps) => (
  <View aria-hidden style={styles.cover}>
    {show.image ? (
      <Picture source={show.image} contentFit="cover" recyclingKey={show.id} style={StyleSheet.absoluteFill} />
    ) : (
      <UserAvatar size={avatarSize} profilePicture={show.authorProfilePicture} firstName={show.authorDisplayName} />
    )}
  </View>
)

export const coverRadius = 15
const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: coverRadius,
    backgroundColor: materialTheme.COLORS.SECONDARY,
  },
})
