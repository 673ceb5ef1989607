import { StyleSheet, View } from 'react-native'
import { NotifyMeButton } from '../../components/live/cards/NotifyMeButton.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import type { LiveShow } from '../../store/live/shows.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

interface Props {
  show: LiveShow
  hasStarted?: boolean
}

/** Over the lower edge of the block: a reminder before the show, then the way into it. Its host gets on with preparing it. */
export const WaitingButton = ({ show, hasStarted = false }: Props) => {
  const isOwn = useSelector(selectCurrentUserId) === show.authorId
  return (
    <View aria-live="polite" style={styles.place}>
      {isOwn ? (
        <Way title={t('screen:live:EditLiveSessionTitle')} route="EditLiveSession" liveId={show.id} />
      ) : hasStarted ? (
        <Way title={t('screen:live:JoinShow')} route="LiveSession" liveId={show.id} />
      ) : (
        <NotifyMeButton show={show} look="full" />
      )}
    </View>
  )
}

const Way = ({ title, route, liveId }: { title: string; route: 'EditLiveSession' | 'LiveSession'; liveId: string }) => {
  useAnnouncement(title)
  return <Button width={250} fontSize={18} title={title} onPress={() => navigate(route, { liveId })} />
}

const styles = StyleSheet.create({ place: { alignSelf: 'center', minHeight: 57, marginTop: -25 } })
