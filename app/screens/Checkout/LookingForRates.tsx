import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { LogoLoader } from '../../components/LogoLoader.tsx'
import { BASE } from '../../components/theme.ts'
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
