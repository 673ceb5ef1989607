import { StyleSheet, View } from 'react-native'
import type { LiveShow } from '../../../store/live/shows.ts'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { LiveReplayPlayer } from './LiveReplayPlayer.tsx'
import { LiveSessionCover } from './LiveSessionCover.tsx'
import { AudienceChip, LiveBadge, useShowDate } from './ShowChips.tsx'

const { PRIMARY, SECONDARY } = materialTheme.COLORS

interface Props {
  show: LiveShow
  isReplay?: boolean
  onPress: () => void
}

/** One show as a row of a long list, with what its host says of it. */
export const LiveCard = ({ show, isReplay = false, onPress }: Props) => {
  const { title, description, isLive, audience, authorDisplayName, liveDate } = show
  const date = useShowDate(liveDate)
  const isOnAir = isLive && !isReplay
  return (
    <View style={styles.row}>
      <Tap disabled={isReplay} style={styles.show} onPress={onPress}>
        <View style={styles.cover}>
          <LiveSessionCover show={show} avatarSize={70} />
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
          <AppText bold size={16} numberOfLines={2}>
            {title}
          </AppText>
          {authorDisplayName && <AppText muted size={12}>{`By ${authorDisplayName}`}</AppText>}
          {description && <AppText numberOfLines={3}>{description}</AppText>}
        </View>
      </Tap>
      {isReplay && <LiveReplayPlayer show={show} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { gap: BASE / 2, paddingHorizontal: BASE, paddingVertical: BASE / 2 },
  show: { flexDirection: 'row', gap: BASE },
  cover: { width: '32%', height: 150 },
  words: { flex: 1, gap: 4 },
  air: { flexDirection: 'row', gap: 4, alignItems: 'center' },
  date: { alignSelf: 'flex-start', paddingHorizontal: 6, borderRadius: 5, backgroundColor: SECONDARY },
})
