import { StyleSheet, View } from 'react-native'
import type { LiveShow } from '../../../store/live/shows.ts'
import { Meanwhile, onDemand } from '../../ui/page/onDemand.tsx'
import { Picture } from '../../ui/Picture.tsx'
import { materialTheme } from '../../ui/theme.ts'
import { UserAvatar } from '../../ui/UserAvatar.tsx'

const LiveSessionPreview = onDemand(async () => (await import('./LiveSessionPreview.tsx')).LiveSessionPreview)
const nothing = () => null

export interface CoverProps {
  show: Pick<LiveShow, 'id'> & Partial<LiveShow>
  /** Of the host, where the show has no picture of its own. */
  avatarSize?: number
  /** The one show that somebody looks at: while it is on air its host is seen here. */
  isFocus?: boolean
}

/** Fills the room it is given with the picture of a show. */
export const LiveSessionCover = ({ show, avatarSize = 110, isFocus = false }: CoverProps) => (
  <View aria-hidden style={styles.cover}>
    {show.image ? (
      <Picture source={show.image} contentFit="cover" recyclingKey={show.id} style={StyleSheet.absoluteFill} />
    ) : (
      <UserAvatar size={avatarSize} profilePicture={show.authorProfilePicture} firstName={show.authorDisplayName} />
    )}
    {isFocus && show.isLive && (
      <Meanwhile value={nothing}>
        <LiveSessionPreview channel={show.id} />
      </Meanwhile>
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
