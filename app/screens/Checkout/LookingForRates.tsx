/*
 * The centred waiting text with a small loader, which the checkout shows while the page, the order
 * or the rates are on their way.
 */
import { StyleSheet, View } from 'react-native'
import { LogoLoader } from '../../components/ui/page/LogoLoader.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

export const LookingForRates = () => (
  <View style={styles.page}>
    <AppText muted center>
      {t('screen:checkout:LookingForRates')}
    </AppText>
    <LogoLoader small />
  </View>
)

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: BASE, paddingBottom: 4 * BASE },
})
