import { StyleSheet, View } from 'react-native'
import { shallowEqual } from 'react-redux'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { PeopleStrip } from '../../components/users/PeopleStrip.tsx'
import { PersonBubble } from '../../components/users/PersonBubble.tsx'
import { now } from '../../device/clock'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { type LiveShow, livesSessionsSelector } from '../../store/live/shows.ts'

const selectShows = livesSessionsSelector('trendingLives')
/** A show that falls silent counts as live for minutes: seconds make no difference. */
const pace = 10_000

/** Who is live now. */
export const TrendingLivesRow = () => {
  const time = useClock(now => now - (now % pace))
  const shows = useSelector(state => selectShows(state, time), shallowEqual)
  if (shows.length === 0) return null
  return (
    <View>
      <Tap role="link" style={styles.title} onPress={() => navigate('Live')}>
        <AppText bold size={20}>
          {t('screen:live:Lives')}
        </AppText>
        <Icon family="Feather" name="chevron-right" size={24} />
      </Tap>
      <PeopleStrip people={shows} renderPerson={renderShow} />
    </View>
  )
}

const openShow = ({ id: liveId, liveDate, isLive }: LiveShow) => {
  const isAhead = !isLive && Date.parse(liveDate ?? '') > now()
  if (isAhead) navigate('LiveSessionWaiting', { liveId, alreadyFetched: true })
  else navigate('LiveSession', { liveId })
}

const renderShow = (show: LiveShow) => (
  <PersonBubble
    username={show.authorUserName}
    displayName={show.authorUserName}
    profilePicture={show.authorProfilePicture}
    isLive={show.isLive}
    onPress={() => openShow(show)}
  />
)

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: BASE },
})
