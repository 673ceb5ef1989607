import { StyleSheet, View } from 'react-native'
import { openShow } from '../../components/live/cards/openShow.ts'
import { useLiveShows } from '../../components/live/cards/useLiveShows.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { PeopleStrip } from '../../components/users/PeopleStrip.tsx'
import { PersonBubble } from '../../components/users/PersonBubble.tsx'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { isOffered, type LiveShow } from '../../store/live/shows.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

/** Who is live now. */
export const TrendingLivesRow = () => {
  const shows = useLiveShows('trendingLives').filter(show => isOffered(show))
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

const Host = ({ show }: { show: LiveShow }) => {
  const isOwn = useSelector(selectCurrentUserId) === show.authorId
  return (
    <PersonBubble
      username={show.authorDisplayName}
      displayName={show.authorDisplayName}
      profilePicture={show.authorProfilePicture}
      isLive={show.isLive}
      onPress={() => openShow(show, isOwn)}
    />
  )
}
const renderShow = (show: LiveShow) => <Host show={show} />

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: BASE },
})
