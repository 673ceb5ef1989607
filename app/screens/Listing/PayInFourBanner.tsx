import { StyleSheet } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { KlarnaMark } from '../../components/pictures/KlarnaMark.tsx'
import { reachOf, Tap } from '../../components/Tap.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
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
