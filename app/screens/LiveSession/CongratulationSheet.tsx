import { StyleSheet, View } from 'react-native'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { useLast } from '../../components/ui/hooks/useLast.ts'
import { AppLogo } from '../../components/ui/pictures/AppLogo.tsx'
import { ScreenSheet } from '../../components/ui/sheets/ScreenSheet.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { Pulse } from '../../device/appearance/Pulse'
import { t } from '../../i18n/t.ts'

interface Props {
  isOpen: boolean
  close: () => void
  /** Nothing once the news is old: the sheet still says it while it goes. */
  text?: string
  /** Who it is about. */
  picture?: React.ReactNode
}

/** Good news for some seconds, low enough that the room can be used above it. */
export const CongratulationSheet = ({ isOpen, close, text, picture }: Props) => {
  const shown = useLast(text)
  const room = useBottomRoom()
  useAnnouncement(isOpen ? text : undefined)
  return (
    <ScreenSheet isBeside isFitted aria-label={t('screen:live:Congratulation')} isOpen={isOpen} close={close}>
      <View style={[styles.content, room]}>
        {picture}
        <AppText bold aria-live="polite" size={16} color={materialTheme.COLORS.PRIMARY} style={styles.text}>
          {shown}
        </AppText>
        <Pulse kind="grow" duration={500}>
          <AppLogo aria-hidden width={54} height={42} />
        </Pulse>
      </View>
    </ScreenSheet>
  )
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', gap: BASE, paddingHorizontal: BASE },
  text: { flex: 1 },
})
