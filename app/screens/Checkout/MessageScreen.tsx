/*
 * Takes a message for the seller as the first of two steps and carries it to the payment step. The
 * text is kept in local state and travels on as a route param together with the purchase id;
 * nothing is sent from here. The screen needs a purchase with a chosen rate, and waits with a
 * spinner while that is loading.
 */
import { useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { FieldFrame } from '../../components/ui/form/FieldFrame.tsx'
import { TextField } from '../../components/ui/form/TextField.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { StepForm } from './StepForm.tsx'
import { StepTitle } from './StepTitle.tsx'
import { useLeaveUnless } from './useLeaveUnless.ts'
import { usePurchase } from './usePurchase.ts'

const { COLORS } = materialTheme

/** A few words to the seller, before the payment. */
export const MessageScreen = () => {
  const { purchaseId, isLoading, rateId } = usePurchase()
  // Loading counts as a reason to stay, as the rate may still come. Once loading is over without a
  // rate, the condition fails.
  useLeaveUnless(isLoading || rateId !== undefined)
  // Declared before the early return below, as hooks must run in the same order on each render;
  // the text also outlasts a spell of loading.
  const [message, setMessage] = useState('')

  if (isLoading) return <ActivityIndicator size="large" color={COLORS.PRIMARY} style={styles.loading} />
  return (
    <StepForm
      isBelowHeader
      contentStyle={styles.page}
      next={{ disabled: message === '', onPress: () => navigate('CheckoutPaymentStep', { purchaseId, message }) }}
    >
      <AppText muted>{t('screen:form:StepIdOnTotal', { id: 1, total: 2 })}</AppText>
      <StepTitle start={t('screen:booking:PresentYou')} end={t('screen:booking:PresentYouPart2')} />
      <FieldFrame style={styles.message}>
        <TextField
          multiline
          maxLength={5000}
          aria-label={t('screen:form:TypeMessage')}
          placeholder={t('screen:form:TypeMessage')}
          value={message}
          onChangeText={setMessage}
        />
      </FieldFrame>
    </StepForm>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1, backgroundColor: COLORS.WHITE },
  page: { gap: BASE / 2 },
  message: { flexGrow: 1 },
})
