import { StyleSheet } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Icon } from '../ui/Icon.tsx'
import { shareLink } from '../ui/share/shareLink.ts'
import { reachOf, Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  /** Of the photo or the film. */
  address: string
}

const Logos = ({ size, color }: { size: number; color: string }) => (
  <>
    <Icon family="Ionicons" name="logo-instagram" size={size} color={color} />
    <Icon family="Ionicons" name="logo-tiktok" size={size} color={color} />
  </>
)

/** Both open the system's share sheet, where the two apps are, and all others. */
export const ReviewShareButton = ({ address }: Props) => (
  <Tap style={[styles.row, styles.button]} onPress={() => void shareLink(address)}>
    <Logos size={20} color={COLORS.WHITE} />
    <AppText bold color={COLORS.WHITE}>
      {t('screen:form:Share')}
    </AppText>
  </Tap>
)

export const ReviewShareIcons = ({ address }: Props) => (
  <Tap
    aria-label={t('screen:form:Share')}
    reach={reachOf(small)}
    style={styles.row}
    onPress={() => void shareLink(address)}
  >
    <Logos size={small} color={COLORS.TRUE_BLACK} />
  </Tap>
)

const small = 15

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  button: { minHeight: 44, paddingHorizontal: BASE / 2, borderRadius: 10, backgroundColor: COLORS.TRUE_BLACK },
})
