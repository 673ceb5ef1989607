import { StyleSheet, View } from 'react-native'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { Button } from '../../components/ui/Button.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { retryNow } from '../../device/lifecycle/retryLater'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectHasRoomFailed } from '../../store/live/showSelectors.ts'

const { DARK_VEIL, WHITE } = materialTheme.COLORS

/** Over the picture: what belongs to the show could not be loaded. It is asked for again by itself, too. */
export const RoomFailure = ({ tryAgain }: { tryAgain: () => void }) => {
  const text = t('screen:live:RoomFailed')
  useAnnouncement(text)
  return (
    <View role="alert" aria-live="polite" style={styles.failure}>
      <AppText bold center color={WHITE}>
        {text}
      </AppText>
      <Button height={44} width={160} title={t('screen:form:TryAgain')} onPress={tryAgain} />
    </View>
  )
}

export const RoomFailureOf = ({ liveId }: { liveId: string }) =>
  useSelector(selectHasRoomFailed(liveId)) && <RoomFailure tryAgain={retryNow} />

const styles = StyleSheet.create({
  failure: {
    position: 'absolute',
    top: '30%',
    alignSelf: 'center',
    maxWidth: 300,
    alignItems: 'center',
    gap: BASE,
    padding: BASE,
    borderRadius: BASE,
    backgroundColor: DARK_VEIL,
  },
})
