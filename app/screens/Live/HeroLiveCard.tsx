import { LinearGradient } from 'expo-linear-gradient'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { coverRadius, LiveSessionCover } from '../../components/live/cards/LiveSessionCover.tsx'
import { LiveBadge, useShowDate } from '../../components/live/cards/ShowChips.tsx'
import { VideoText } from '../../components/live/VideoText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { LiveShow } from '../../store/live/shows.ts'
import { HeroHost } from './HeroHost.tsx'
import { HeroLiveActions } from './HeroLiveActions.tsx'
import { useHeroHeight } from './heroSizes.ts'

interface Props {
  show: LiveShow
  /** It stands in the middle: what is on air moves there. */
  isFocus: boolean
}

/** One of the shows that matter most: what it is, when it begins, and what one can do about it. */
export const HeroLiveCard = memo(({ show, isFocus }: Props) => {
  const { title, isLive, authorDisplayName } = show
  const date = useShowDate(show.liveDate)
  return (
    <View role="group" aria-label={title} style={[styles.card, { height: useHeroHeight() }]}>
      <View style={styles.cover}>
        <LiveSessionCover show={show} avatarSize={190} isFocus={isFocus} />
      </View>
      <LinearGradient colors={shade} locations={stops} style={styles.shade} />
      <View style={styles.head}>
        {isLive && <LiveBadge size={14} />}
        <HeroHost show={show} />
      </View>
      <View style={styles.words}>
        {!isLive && date && (
          <VideoText bold center numberOfLines={1}>
            {date}
          </VideoText>
        )}
        <VideoText bold center size={24} role="heading" numberOfLines={2}>
          {title}
        </VideoText>
        {authorDisplayName && (
          <VideoText bold center numberOfLines={1}>
            {`By ${authorDisplayName}`}
          </VideoText>
        )}
      </View>
      <HeroLiveActions show={show} />
    </View>
  )
})

const { FADED_BLACK: clear, VIDEO_SHADE: light, VIDEO_EDGE: dark } = materialTheme.COLORS
/** So that white words can be read on any picture. */
const shade = [light, clear, clear, dark] as const
const stops = [0, 0.25, 0.32, 0.58] as const

const styles = StyleSheet.create({
  card: { padding: BASE, gap: BASE, borderRadius: coverRadius, overflow: 'hidden' },
  cover: { position: 'absolute', inset: 0 },
  shade: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  words: { flex: 1, justifyContent: 'flex-end', gap: 2, pointerEvents: 'none' },
})
