import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { useAnnouncement } from '../hooks/useAnnouncement.ts'
import { useBottomRoom } from '../hooks/useBottomRoom.ts'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

interface Props {
  place: number
  total: number
  turn: (by: 1 | -1) => void
}

/** Turns the photos without a swipe, and says which one is there. */
export const TurnBar = ({ place, total, turn }: Props) => {
  const where = t('screen:listing:PhotoOf', { place: place + 1, total })
  useAnnouncement(where)
  return (
    <View style={[styles.bar, useBottomRoom()]}>
      <Tap aria-label={t('screen:listing:PreviousPhoto')} style={styles.arrow} onPress={() => turn(-1)}>
        <Icon family="Feather" name="chevron-left" size={28} color={COLORS.WHITE} />
      </Tap>
      <AppText center aria-live="polite" color={COLORS.WHITE} style={styles.where}>
        {where}
      </AppText>
      <Tap aria-label={t('screen:listing:NextPhoto')} style={styles.arrow} onPress={() => turn(1)}>
        <Icon family="Feather" name="chevron-right" size={28} color={COLORS.WHITE} />
      </Tap>
    </View>
  )
}

const veil = { borderRadius: 22, backgroundColor: COLORS.DARK_VEIL }
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
    pointerEvents: 'box-none',
  },
  arrow: { ...veil, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  where: { ...veil, flexShrink: 1, paddingVertical: BASE / 4, paddingHorizontal: BASE },
})
