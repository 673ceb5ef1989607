import { StyleSheet, View } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

export const TermsLine = () => (
  <View style={styles.line}>
    <AppText size={12}>{t('screen:signUp:acceptGCULabel')}</AppText>
    <Tap role="link" reach={BASE / 2} onPress={() => navigate('TermsOfServices')}>
      <AppText underline size={12} color={materialTheme.COLORS.INFO}>
        {t('screen:signUp:CGULabel')}
      </AppText>
    </Tap>
  </View>
)

const styles = StyleSheet.create({ line: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: BASE } })
