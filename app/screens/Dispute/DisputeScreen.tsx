import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { NotNow } from '../../components/orders/NotNow.tsx'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { useKeptForm } from '../../components/ui/form/useKeptForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import { canReach, goals } from '../../domain/orders/orderGoals.ts'
import { yup } from '../../domain/schema.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, isOpen, navigate } from '../../navigation/service.ts'
import { disputeForm, disputeOrder } from '../../store/orders/disputes.ts'
import { Questions } from './Questions.tsx'

const { COLORS } = materialTheme

const rules = yup.object({
  content: yup.string().required(t('screen:booking:DisputeModalExplainSituationRequired')),
})
const initial = { content: '' }

/** A buyer asks support for help: first whether it has come to that, then what is wrong. */
export const DisputeScreen = ({ order, role }: OrderProps) => {
  const { _id: bookingId } = order
  const [hasPassed, setHasPassed] = useState(false)
  const route = disputeForm(bookingId)
  const form = useKeptForm(route, { schema: rules, initial, live: true })
  const { send, isLoading, error } = useSave(route, form.changes, () => {
    // The order says what was done, wherever the form was opened from.
    goBackNavigation()
    if (!isOpen('Booking', { bookingId })) navigate('Booking', { screen: 'Booking', params: { bookingId } })
  })
  const scroll = useErrorInView(error)
  const canDispute = canReach(goals.dispute, order, role)
  // What is being typed stays, whatever becomes of the order meanwhile.
  const isWriting = hasPassed || form.changes > 0
  // Whoever comes back to their words has answered the questions before.
  const isEscalating = isWriting || form.isChanged
  if (!canDispute && !isWriting)
    return (
      <NotNow
        bookingId={bookingId}
        title={t('screen:booking:NoDispute')}
        text={t('screen:booking:NoDisputeExplanation')}
      />
    )
  return (
    <ScreenFrame isBelowHeader scroll={{ ref: scroll, bar: doneBar }} contentStyle={styles.page}>
      <AppText h5 bold role="heading" aria-level={1} color={COLORS.PRIMARY}>
        {t('screen:booking:DisputeModalQuizLabel')}
      </AppText>
      <AppText p>
        {t(
          isEscalating
            ? 'screen:booking:DisputeModalQuizEscalatingIntroduction'
            : 'screen:booking:DisputeModalQuizIntroduction',
        )}
      </AppText>
      <View style={styles.divider} />
      {isEscalating ? (
        <>
          <FormInput
            {...form.text('content')}
            autoFocus
            label={t('screen:booking:DisputeModalExplainSituationLabel')}
            placeholder={t('screen:booking:DisputeModalExplainSituationPlaceholder')}
            textContentType="textarea"
            numberOfLines={6}
            disabled={isLoading}
            onBlur={form.check}
          />
          {error && (
            <ErrorBanner
              icon={<WarningIcon />}
              style={styles.error}
              text={t(canDispute ? 'screen:form:Error' : 'screen:booking:NoDispute')}
            />
          )}
          <Button
            title={t('screen:booking:DisputeModalCTA')}
            disabled={!form.isValid}
            loading={isLoading}
            onPress={form.submit(({ content }) => send(disputeOrder(bookingId, content)))}
          />
        </>
      ) : (
        <Questions isLoading={isLoading} onPassed={() => setHasPassed(true)} />
      )}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  page: { gap: BASE },
  error: { marginTop: 0, marginBottom: 0 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: COLORS.INPUT },
})
