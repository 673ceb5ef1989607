import { ScrollView, StyleSheet } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { AppLogo } from '../../../components/ui/pictures/AppLogo.tsx'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'

/** What a practice is, for a host who wonders whether anybody can see them. */
export const PracticeModeSheet = () => {
  const { practiceModeModal, closePracticeModeModal } = useLive()
  const room = useBottomRoom()
  return (
    <ScreenSheet
      isFitted
      aria-label={t('screen:live:PracticeMode')}
      isOpen={practiceModeModal}
      close={closePracticeModeModal}
    >
      <ScrollView contentContainerStyle={[styles.content, room]}>
        <AppText bold center size={16} color={materialTheme.COLORS.PRIMARY}>
          {t('screen:live:PractimeModeDesc')}
        </AppText>
        <AppLogo aria-hidden width={108} height={74} />
      </ScrollView>
    </ScreenSheet>
  )
}

const styles = StyleSheet.create({ content: { alignItems: 'center', gap: BASE, padding: BASE } })
