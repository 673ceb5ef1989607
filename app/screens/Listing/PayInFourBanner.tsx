import { StyleSheet } from 'react-native'
import { KlarnaMark } from '../../components/ui/pictures/KlarnaMark.tsx'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

/** Buys like the button below it. */
export const PayInFourBanner = ({ handleBuyNow }: { handleBuyNow: () => void }) => (
  <Tap reach={reachOf(height)} style={styles.pill} onPress={handleBuyNow}>
    <AppText size={12}>{t('screen:listing:KlarnaInformation')}</AppText>
    <KlarnaMark width={46} height={10} />
  </Tap>
)

const height = 32
const styles = StyleSheet.create({
  pill: {
    minHeight: height,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: BASE,
    borderRadius: height / 2,
    backgroundColor: materialTheme.COLORS.KLARNA,
  },
})
