import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import type { LiveShow } from '../../../store/live/shows.ts'
import { useIsNarrow } from '../../ui/hooks/useIsNarrow.ts'
import { Tap } from '../../ui/Tap.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { UserAvatar } from '../../ui/UserAvatar.tsx'
import { VideoText } from '../VideoText.tsx'
import { coverRadius, LiveSessionCover } from './LiveSessionCover.tsx'
import { LiveReplayPlayer } from './LiveReplayPlayer.tsx'
import { NotifyMeButton } from './NotifyMeButton.tsx'
import { AudienceChip, DateChip, LiveBadge, useShowDate } from './ShowChips.tsx'

/** Two of them in a strip, and the edge of a third; where that would be too small to read, one. */
export const squareSide = (window: number) => Math.max(window / 2.1 - BASE, 130)

interface Props {
  show: LiveShow
  /** Upright in a grid of two; otherwise square, for strips. */
  isTall?: boolean
  /** It stands among replays, and plays in its place. */
  isReplay?: boolean
  onPress: () => void
  onLongPress?: () => void
}

/** One show on its cover: when it begins or that it is on air, its name, its host and what one can do. */
export const LiveSessionCard = ({ show, isTall = false, isReplay = false, onPress, onLongPress }: Props) => {
  const { width: window } = useWindowDimensions()
  const isNarrow = useIsNarrow()
  const { title, isLive, audience, authorDisplayName } = show
  const date = useShowDate(show.liveDate)
  const isOnAir = isLive && !isReplay
  const watching = audience ? t('screen:live:Watching', { count: audience }) : undefined
  const state = isOnAir ? watching : show.isClosed ? t('screen:live:ShowIsClosed') : date
  const name = [isOnAir && 'LIVE', title, authorDisplayName && `By ${authorDisplayName}`, state]
  return (
    <View style={isTall ? { width: window / 2 - BASE, height: 240 } : { width: squareSide(window), aspectRatio: 1 }}>
      <Tap
        aria-label={name.filter(Boolean).join(', ')}
        disabled={isReplay}
        style={StyleSheet.absoluteFill}
        onPress={onPress}
        onLongPress={onLongPress}
      >
        <LiveSessionCover show={show} avatarSize={isTall ? 100 : 90} />
        <LinearGradient colors={shade} style={styles.shade} />
        <View style={styles.foot}>
          <VideoText bold numberOfLines={!isNarrow ? 1 : isTall ? 6 : 4} style={styles.title}>
            {title}
          </VideoText>
          {show.image && !isNarrow && (
            <UserAvatar
              aria-hidden
              size={30}
              profilePicture={show.authorProfilePicture}
              firstName={authorDisplayName}
            />
          )}
        </View>
      </Tap>
      {isReplay && <LiveReplayPlayer light show={show} />}
      <View style={styles.head}>
        {/* The name of the card says it, too. */}
        <View aria-hidden style={styles.chips}>
          {isOnAir ? <LiveBadge /> : <DateChip {...show} />}
          {isOnAir && <AudienceChip audience={audience} />}
        </View>
        {!isOnAir && !isReplay && <NotifyMeButton show={show} look="round" />}
      </View>
    </View>
  )
}

const { FADED_BLACK: clear, VIDEO_SHADE: light, DARK_VEIL: dark } = materialTheme.COLORS
/** So that white words can be read on any picture. */
const shade = [light, clear, clear, clear, dark] as const

const styles = StyleSheet.create({
  shade: { position: 'absolute', inset: 0, borderRadius: coverRadius, pointerEvents: 'none' },
  head: {
    position: 'absolute',
    top: 5,
    insetInline: 5,
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    pointerEvents: 'box-none',
  },
  chips: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'none' },
  foot: {
    position: 'absolute',
    bottom: 5,
    insetInline: 8,
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
  },
  title: { flex: 1 },
})
