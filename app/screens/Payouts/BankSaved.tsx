import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { SUCCESS_DARK } = materialTheme.COLORS

/** In place of the form, so that no bank details stay on the screen. */
export const BankSaved = () => (
  <View role="alert" aria-live="polite" style={styles.page}>
    <Icon family="Feather" name="check-circle" size={96} color={SUCCESS_DARK} />
    <AppText h6 bold center color={SUCCESS_DARK}>
      {t('screen:user:SetUpWithdrawalMethodSuccess')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 1.5 * BASE, paddingBottom: 4 * BASE },
})
