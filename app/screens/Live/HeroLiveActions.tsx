import { StyleSheet, View } from 'react-native'
import { cardButton } from '../../components/live/cards/cardButton.ts'
import { LiveReplayPlayer } from '../../components/live/cards/LiveReplayPlayer.tsx'
import { NotifyMeButton } from '../../components/live/cards/NotifyMeButton.tsx'
import { openShow } from '../../components/live/cards/openShow.ts'
import { Button } from '../../components/ui/Button.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { MaterialIcon } from '../../components/ui/MaterialIcon.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import type { LiveShow } from '../../store/live/shows.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

const { BLACK, FADED_BLACK, WHITE } = materialTheme.COLORS

/** What one can do about a show: watch it, or look at it and be reminded. */
export const HeroLiveActions = ({ show }: { show: LiveShow }) => {
  const isOwn = useSelector(selectCurrentUserId) === show.authorId
  const lookAt = () => navigate('LiveSessionWaiting', { liveId: show.id })
  return (
    <View style={styles.row}>
      {show.liveReplayUrls.length > 0 ? (
        <LiveReplayPlayer show={show} />
      ) : show.isLive ? (
        <Button
          {...cardButton}
          title={t('screen:live:JoinShow')}
          icon={<MaterialIcon name="play" size={24} color={BLACK} />}
          width="100%"
          primaryColor={WHITE}
          primaryTextColor={BLACK}
          onPress={() => openShow(show, isOwn)}
        />
      ) : (
        <>
          <NotifyMeButton show={show} look="medium" />
          <Button
            {...cardButton}
            title={t('screen:live:Details')}
            icon={<Icon family="Feather" name="info" size={18} color={WHITE} />}
            containerStyle={styles.half}
            primaryColor={FADED_BLACK}
            buttonStyle={styles.outlined}
            onPress={lookAt}
          />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: BASE / 2, minHeight: 45 },
  half: { flex: 1, width: 'auto' },
  outlined: { borderRadius: 10, borderColor: WHITE },
})
