import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Icon } from '../ui/Icon.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

/** Says who gets the bank details, and who does not. */
export const BankDisclaimer = () => (
  <View style={styles.box}>
    <Icon family="Feather" name="lock" size={20} color={COLORS.PRIMARY} />
    <AppText size={13} color={COLORS.PRIMARY} style={styles.text}>
      {t('screen:listing:PaymentStepViewExplanationDisclaimer')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.75 * BASE,
    padding: 0.75 * BASE,
    borderRadius: BASE / 2,
    backgroundColor: COLORS.SECONDARY_LIGHT,
  },
  text: { flex: 1 },
})
