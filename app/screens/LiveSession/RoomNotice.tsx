import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

const { DARK_VEIL, WHITE } = materialTheme.COLORS

interface Props {
  text: string
  action: string
  onPress: () => void
}

/** What stands between somebody and the show, over its picture. */
export const RoomNotice = ({ text, action, onPress }: Props) => {
  useAnnouncement(text)
  return (
    <View role="alert" aria-live="polite" style={styles.notice}>
      <AppText bold center color={WHITE}>
        {text}
      </AppText>
      <Button height={44} width={160} title={action} onPress={onPress} />
    </View>
  )
}

const styles = StyleSheet.create({
  notice: {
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
