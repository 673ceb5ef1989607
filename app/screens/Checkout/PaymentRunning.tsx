import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { LogoLoader } from '../../components/LogoLoader.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { BASE, kitColors } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'

/** There is a way out only once this takes longer. */
export const PaymentRunning = ({ isUnsure }: { isUnsure: boolean }) => {
  const content = (
    <>
      <AppText h5 center role="status" aria-live="polite">
        {t(isUnsure ? 'screen:checkout:AskingPayment' : 'screen:checkout:PaymentProcessing')}
      </AppText>
      <LogoLoader />
    </>
  )
  if (!isUnsure) return <View style={[styles.page, styles.alone]}>{content}</View>
  return (
    <ScreenFrame back contentStyle={styles.page}>
      {content}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', gap: BASE, paddingBottom: 4 * BASE },
  alone: { flex: 1, paddingHorizontal: BASE, backgroundColor: kitColors.WHITE },
})
