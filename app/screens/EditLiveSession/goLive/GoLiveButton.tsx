import { ActivityIndicator, StyleSheet } from 'react-native'
import { isAt } from '../../../components/live/channel/comeTo.ts'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { openOver, openRoomAnew } from '../../../navigation/service.ts'
import { useEnterRoom } from './useEnterRoom.ts'
import { useOpensAt } from './useOpensAt.ts'

const { ERROR, MUTED, WHITE } = materialTheme.COLORS

/** Opens the room for everybody; pressed too early, it says so. */
export const GoLiveButton = ({ liveId }: { liveId: string }) => {
  const isTooEarly = useOpensAt(liveId) !== undefined
  const { enter, isAsking } = useEnterRoom({ liveId, open: () => openRoomAnew({ liveId, isHost: true }) })
  // Opened anew, the room would lose its viewers for a moment.
  const press = () => (isAt(`air ${liveId}`) ? openOver('LiveSession', { liveId }) : enter())
  return (
    <Tap
      aria-label={t('screen:live:GoLive')}
      aria-busy={isAsking}
      style={[styles.button, isTooEarly && styles.early]}
      onPress={isAsking ? undefined : press}
    >
      {isAsking ? (
        <ActivityIndicator color={WHITE} />
      ) : (
        <>
          <Icon family="Feather" name="radio" size={30} color={WHITE} />
          <AppText bold center size={13} color={WHITE}>
            {t('screen:live:GoLive')}
          </AppText>
        </>
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  button: {
    width: 84,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 9,
    backgroundColor: ERROR,
  },
  early: { backgroundColor: MUTED },
})
