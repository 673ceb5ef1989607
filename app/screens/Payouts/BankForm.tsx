import { StyleSheet, View } from 'react-native'
import { BankDisclaimer } from '../../components/selling/BankDisclaimer.tsx'
import { BankFields } from '../../components/selling/BankFields.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { MistakesInView } from '../../components/ui/form/MistakesInView.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { PaymentProviderBadge } from '../../components/ui/pictures/PaymentProviderBadge.tsx'
import { SaveFailed } from '../../components/ui/SaveFailed.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { bankNamingOf } from '../../domain/bankAccount.ts'
import { bankAccountOf, payoutRecordOf } from '../../domain/selling/payout.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { bankForm, createStripeAccountMaybe, updateStripeAccount } from '../../store/selling/payoutAccount.ts'
import { selectCurrentUserHasAStripeAccount } from '../../store/users/currentUserSelectors.ts'
import { HomeAddress } from './HomeAddress.tsx'
import { useBankForm } from './useBankForm.ts'

/** Sets up the payout account, or gives it another bank account. */
export const BankForm = ({ onSaved }: { onSaved: () => void }) => {
  const isNew = !useSelector(selectCurrentUserHasAStripeAccount)
  const form = useBankForm(isNew)
  const save = useSave(bankForm, form.changes, onSaved)
  const scroll = useErrorInView(save.error)
  const { country } = form.values.address

  const submit = form.submit(({ ssnLast4, address, ...bank }) => {
    if (!country) return
    const request = isNew
      ? createStripeAccountMaybe(payoutRecordOf(bank, { address, country, ssnLast4 }))
      : updateStripeAccount(bankAccountOf(bank, country))
    save.send(request)
  })

  return (
    <ScreenFrame back scroll={{ ref: scroll, bar: doneBar }}>
      <HighlightedTitle>
        {t(isNew ? 'screen:user:SetUpWithdrawalMethod' : 'screen:user:UpdateWithdrawalMethod')}
      </HighlightedTitle>
      <View style={styles.disclaimer}>
        <BankDisclaimer />
      </View>
      <MistakesInView scroll={scroll} refusals={form.refusals} style={styles.fields}>
        <HomeAddress form={form} disabled={save.isLoading} />
        {country && <BankFields country={country} text={form.text} disabled={save.isLoading} />}
        {country === 'US' && isNew && (
          <>
            <FormInput
              {...form.text('ssnLast4')}
              disabled={save.isLoading}
              label={t('screen:listing:SSNLabel')}
              placeholder={t('screen:listing:SSNPlaceholder')}
              keyboardType="number-pad"
              autoComplete="off"
            />
            <AppText muted size={13}>
              {t('screen:listing:SSNHint')}
            </AppText>
          </>
        )}
      </MistakesInView>
      <SaveFailed error={save.error} />
      {(!country || bankNamingOf(country) !== 'unknown') && (
        <Button title={t('screen:form:Submit')} loading={save.isLoading} onPress={submit} />
      )}
      <View style={styles.badge}>
        <PaymentProviderBadge width={150} height={100} />
      </View>
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  disclaimer: { marginTop: BASE / 2 },
  fields: { marginVertical: 1.5 * BASE },
  badge: { alignItems: 'center' },
})
