import { StyleSheet, View } from 'react-native'
import { LiveSessionCard } from '../../components/live/cards/LiveSessionCard.tsx'
import { handleShareLiveSession } from '../../components/live/handleShareLiveSession.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import type { LiveShow } from '../../store/live/shows.ts'

const { DARK_VEIL, WHITE } = materialTheme.COLORS

/** A show of one's own; a tap opens its preparation, a long press shares it, as its button does. */
export const MyLiveCard = ({ show }: { show: LiveShow }) => {
  const share = () => void handleShareLiveSession(show.id)
  return (
    <View style={styles.card}>
      <LiveSessionCard
        isTall
        show={show}
        onPress={() => navigate('EditLiveSession', { liveId: show.id })}
        onLongPress={share}
      />
      <Tap
        aria-label={[t('screen:form:Share'), show.title].filter(Boolean).join(': ')}
        reach={reachOf(size)}
        style={styles.share}
        onPress={share}
      >
        <Icon family="Feather" name="share" size={15} color={WHITE} />
      </Tap>
    </View>
  )
}

const size = 30
const styles = StyleSheet.create({
  card: { margin: 8 },
  // Below the bell, so far that a finger hits one of them.
  share: {
    position: 'absolute',
    top: 50,
    right: 5,
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: DARK_VEIL,
  },
})
