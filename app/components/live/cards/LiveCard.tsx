import { StyleSheet, View } from 'react-native'
import type { LiveShow } from '../../../store/live/shows.ts'
import { useIsNarrow } from '../../ui/hooks/useIsNarrow.ts'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { UserAvatar } from '../../ui/UserAvatar.tsx'
import { LiveReplayPlayer } from './LiveReplayPlayer.tsx'
import { LiveSessionCover } from './LiveSessionCover.tsx'
import { AudienceChip, LiveBadge, useShowDate } from './ShowChips.tsx'

const { PRIMARY, SECONDARY } = materialTheme.COLORS

interface Props {
  show: LiveShow
  /** It stands among replays, and has a button that plays it. */
  isReplay?: boolean
  onPress: () => void
}

/** One show as a row of a long list, with what its host says of it. */
export const LiveCard = ({ show, isReplay = false, onPress }: Props) =>
  isReplay ? (
    <View style={styles.row}>
      <Content show={show} isOnAir={false}>
        <LiveReplayPlayer show={show} />
      </Content>
    </View>
  ) : (
    <Tap style={styles.row} onPress={onPress}>
      <Content show={show} isOnAir={show.isLive} />
    </Tap>
  )

interface ContentProps {
  show: LiveShow
  isOnAir: boolean
  children?: React.ReactNode
}

const Content = ({ show, isOnAir, children }: ContentProps) => {
  const { title, description, audience, image, authorDisplayName, authorProfilePicture, liveDate } = show
  const date = useShowDate(liveDate)
  const isNarrow = useIsNarrow()
  return (
    <>
      <View style={[styles.cover, isNarrow && styles.above]}>
        <LiveSessionCover show={show} avatarSize={70} />
        {image && (
          <View aria-hidden style={styles.host}>
            <UserAvatar size={25} profilePicture={authorProfilePicture} firstName={authorDisplayName} />
          </View>
        )}
      </View>
      <View style={styles.words}>
        {isOnAir ? (
          <View style={styles.air}>
            <LiveBadge />
            <AudienceChip audience={audience} />
          </View>
        ) : (
          date && (
            <View style={styles.date}>
              <AppText bold size={10} color={PRIMARY}>
                {date}
              </AppText>
            </View>
          )
        )}
        <AppText bold size={16} numberOfLines={isNarrow ? undefined : 2}>
          {title}
        </AppText>
        {authorDisplayName && <AppText muted size={12} numberOfLines={1}>{`By ${authorDisplayName}`}</AppText>}
        {description && <AppText numberOfLines={children ? 2 : 3}>{description}</AppText>}
        {children}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE, paddingHorizontal: BASE, paddingVertical: BASE / 2 },
  cover: { width: '32%', height: 150 },
  above: { width: '100%' },
  host: { position: 'absolute', bottom: 6, right: 6 },
  words: { flex: 1, gap: 4 },
  air: { flexDirection: 'row', gap: 4, alignItems: 'center' },
  date: { alignSelf: 'flex-start', paddingHorizontal: 6, borderRadius: 5, backgroundColor: SECONDARY },
})
