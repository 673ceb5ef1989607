import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

/** A film takes its time, and a phone sends nothing for an app that somebody has left. */
export const UploadVeil = () => (
  <View role="alert" aria-live="polite" style={styles.veil}>
    <AppText bold center h6 color={COLORS.WHITE}>
      {t('screen:form:DontQuitApp')}
    </AppText>
    <AppText center color={COLORS.WHITE}>
      {t('screen:form:Uploading')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    inset: 0,
    padding: BASE,
    gap: BASE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.WAITING_VEIL,
  },
})
