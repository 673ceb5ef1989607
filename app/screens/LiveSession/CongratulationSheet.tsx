import { StyleSheet, View } from 'react-native'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { useLast } from '../../components/ui/hooks/useLast.ts'
import { AppLogo } from '../../components/ui/pictures/AppLogo.tsx'
import { ScreenSheet } from '../../components/ui/sheets/ScreenSheet.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { Pulse } from '../../device/appearance/Pulse'

interface Props {
  /** Nothing once it is over. */
  text?: string
  close: () => void
  /** Whom it is about. */
  picture?: React.ReactNode
}

/** Good news for some seconds, so low that the room can be used above it. */
export const CongratulationSheet = ({ text, close, picture }: Props) => {
  // What it says stays until it is out of sight.
  const shown = useLast(text) ?? ''
  const room = useBottomRoom()
  useAnnouncement(text)
  return (
    <ScreenSheet isBeside isFitted aria-label={shown} isOpen={text !== undefined} close={close}>
      <View style={[styles.content, room]}>
        {picture}
        <AppText p bold role="status" aria-live="polite" color={materialTheme.COLORS.PRIMARY} style={styles.text}>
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
