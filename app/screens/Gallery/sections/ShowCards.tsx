import { StyleSheet, View } from 'react-native'
import { LiveCard } from '../../../components/live/cards/LiveCard.tsx'
import { LiveReplayPlayer } from '../../../components/live/cards/LiveReplayPlayer.tsx'
import { LiveSessionCard } from '../../../components/live/cards/LiveSessionCard.tsx'
import { NotifyMeButton } from '../../../components/live/cards/NotifyMeButton.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { settings } from '../../../settings.ts'
import type { LiveShow } from '../../../store/live/shows.ts'
import { Shown } from '../Shown.tsx'
import { leaf } from './Avatars.tsx'

const film = `${settings.webBaseUrl}/services/media/reviews/film.mp4`
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString()

const coming: LiveShow = {
  id: 'coming',
  image: leaf,
  title: 'Monstera night',
  description: 'Albo, Thai Constellation and Burle Marx Flame, from cutting to full pot.',
  authorId: 'holly',
  authorDisplayName: 'holly',
  authorProfilePicture: leaf,
  audience: undefined,
  audienceMax: undefined,
  liveDate: inHours(30),
  liveFeatured: undefined,
  liveReplayUrls: [],
  isLive: false,
  isPastAndNeverStarted: false,
  isFinished: false,
  isClosed: false,
}
const onAir = { ...coming, id: 'on air', isLive: true, audience: 1284, liveDate: inHours(-1) }
const replay = {
  ...coming,
  id: 'replay',
  liveDate: inHours(-200),
  isFinished: true,
  liveReplayUrls: [film, `${film}?second`],
}
const long = {
  ...coming,
  id: 'long',
  title: 'Rare aroids, hoyas and begonias from the greenhouse at the end of the road',
  authorDisplayName: 'the_greenhouse_at_the_end_of_the_road',
}
const shows = {
  'to come': coming,
  'on air, without viewers': { ...onAir, id: 'alone', audience: 0 },
  'on air': onAir,
  'closed, as its host sees it': { ...coming, id: 'closed', title: 'Fern hour', isClosed: true },
  'long name': long,
  'nothing but a host': { ...coming, id: 'bare', title: '', image: undefined, liveDate: undefined },
}
const nothing = () => {}

export const ShowCards = () => (
  <>
    <View style={styles.cards}>
      {Object.entries(shows).map(([as, show]) => (
        <Shown key={as} as={as}>
          <LiveSessionCard show={show} onPress={nothing} />
        </Shown>
      ))}
      <Shown as="replay of two films">
        <LiveSessionCard isReplay show={replay} onPress={nothing} />
      </Shown>
      <Shown as="upright">
        <LiveSessionCard isTall show={long} onPress={nothing} />
      </Shown>
    </View>
    <Shown as="rows">
      {[coming, onAir, long].map(show => (
        <LiveCard key={show.id} show={show} onPress={nothing} />
      ))}
      <LiveCard isReplay show={replay} onPress={nothing} />
    </Shown>
    <Shown as="reminders and replay" row>
      <NotifyMeButton show={coming} look="full" />
      <NotifyMeButton show={coming} look="medium" />
      <LiveReplayPlayer show={{ title: 'Hoya hour', liveReplayUrls: [film] }} />
    </Shown>
  </>
)

const styles = StyleSheet.create({ cards: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE / 4 } })
